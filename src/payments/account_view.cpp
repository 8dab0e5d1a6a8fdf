/*
 * Shows one player's account: the printable statement beside bill, amount paid and open amount.
 * show_account fills all of it from a Balance and clear empties it; both set pid_, which tells the
 * owner whose account is on view. Caption and "over paid" mark follow must_pay, while the yellow
 * field compares paid with bill, so the Balance has to be settled before it is shown.
 */
#include "payments/account_view.h"

#include "core/numbers.h"
#include "platform/controls/make.h"

#include <QGridLayout>
#include <cmath>

constexpr auto still_to_pay = "amount player must pay", paid_too_much = "amount player has overpaid";

static QLabel *make_amount(const char *name, QWidget *parent)
{
    QLabel *amount = make_label(name, {}, parent);
    amount->setFrameStyle(QFrame::Box | QFrame::Plain);
    amount->setAutoFillBackground(true);
    amount->setBackgroundRole(QPalette::Base);
    amount->setForegroundRole(QPalette::Text);
    amount->setMinimumWidth(amount->fontMetrics().horizontalAdvance("000000.000") + 6);
    return amount;
}

AccountView::AccountView(QWidget *parent)
    : QWidget(parent),
      amounts_(new QVBoxLayout),
      statement_(new PrintableText({"Text2", "Command7", "Command8", "Command9"}, 6, this)),
      bill_(make_amount("Label6", this)),
      paid_(make_amount("Label17", this)),
      must_pay_(make_amount("Label7", this)),
      must_pay_caption_(make_label("Label5", paid_too_much, this)),
      over_paid_(make_label("Label11", "over paid", this))
{
    must_pay_caption_->setMinimumWidth(must_pay_caption_->sizeHint().width()); // the longer of its two texts
    // Otherwise the column would shift whenever the mark comes and goes.
    keep_space_when_hidden(over_paid_);

    auto *amounts = new QGridLayout;
    amounts->setVerticalSpacing(3);
    amounts->addWidget(make_label("Label13", "player bill", this), 0, 0);
    amounts->addWidget(bill_, 0, 1);
    amounts->addWidget(make_label("Label2", "amount paid by player", this), 1, 0);
    amounts->addWidget(paid_, 1, 1);
    amounts->addWidget(must_pay_caption_, 2, 0);
    amounts->addWidget(must_pay_, 2, 1);
    amounts->addWidget(over_paid_, 3, 1);
    amounts_->addLayout(amounts);
    amounts_->setAlignment(Qt::AlignTop);

    auto *row = new QHBoxLayout(this);
    row->setContentsMargins({});
    row->addWidget(statement_, 1);
    row->addLayout(amounts_);
    // The caption was made with paid_too_much just to be measured; this brings in the text for no
    // player.
    clear();
}

void AccountView::clear()
{
    pid_ = 0;
    statement_->show_lines({});
    for (QLabel *amount : {bill_, paid_, must_pay_})
        amount->clear();
    // Takes off the yellow that show_account may have left.
    paid_->setPalette({});
    must_pay_caption_->setText(still_to_pay);
    over_paid_->hide();
}

void AccountView::show_account(const Balance &player, const QStringList &statement)
{
    pid_ = player.pid;
    statement_->show_lines(QStringList(statement) << ""); // its last line ends, too
    bill_->setText(number_text(player.bill));
    paid_->setText(number_text(player.paid));
    // Shown without its sign, which the caption tells: bill 50 and paid 60 give must_pay -10,
    // shown as 10 under "amount player has overpaid".
    must_pay_->setText(number_text(std::abs(player.must_pay)));

    QPalette colours;
    colours.setColor(QPalette::Base, player.paid < player.bill ? QColor(255, 255, 128) : Qt::white);
    colours.setColor(QPalette::Text, Qt::black);
    paid_->setPalette(colours);
    must_pay_caption_->setText(player.must_pay < 0 ? paid_too_much : still_to_pay);
    over_paid_->setVisible(player.must_pay < 0);
}
