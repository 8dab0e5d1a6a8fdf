// Payments: what every player owes, and what he has paid
#pragma once

#include "payments/account_view.h"
#include "payments/payments_list.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/switch.h"
#include "platform/controls/text_boxes.h"
#include "shell/list_report.h"
#include "shell/shell.h"
#include "shell/wide_list.h"

#include <QBoxLayout>

class Payments : public FeatureWindow {
    Q_OBJECT

public:
    explicit Payments(QWidget *parent);

    void prepare() override;
    void about_to_show() override;

private:
    QLayout *make_top_row();
    QLayout *make_terms_row();
    QLayout *make_middle_row();
    QLayout *make_amount_row();
    void add_commands();

    void loadpayments();
    void load_again(); // what is selected and whose account is shown stay so
    std::vector<Line> read_list();
    void show_totals(const PaymentsList &list);
    QStringList totals_text(const BalanceTotals &totals) const;
    void renew_totals(); // the list, its counts and its filters stay
    void renew_texts();  // the same, and the account on show
    void refresh_currency();

    void compile();
    enum class AskAbout { Several, EvenOne }; // of the payments that would go
    void record(Paid paid, AskAbout ask_about = AskAbout::Several);
    void save_amount();
    void show_payments(const std::vector<qint64> &pids);

    void go_on_with_amount();
    void sel_pid(qint64 pid);
    void show_account(qint64 pid);
    CommandMenu::After show_details();
    void make_payments_file();

    Switch *over_, *in_full_, *outstanding_; // each shows its count, too
    QLabel *total_, *listed_, *criterion_, *currency_;
    WideList *columns_;
    LineList *list_;
    PrintableText *totals_;
    CommandMenu *menu_;
    Switch *hold_;
    AccountView *account_;
    TextBox *amount_;
};
