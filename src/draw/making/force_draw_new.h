// Puts an event's entries on the positions of a first round by hand.
#pragma once

#include "draw/making/force_draw_config.h"
#include "platform/controls/line_list.h"
#include "shell/dialog.h"

#include <QCheckBox>
#include <QComboBox>
#include <QLabel>
#include <QPushButton>

class ForceDrawNew : public Dialog {
    Q_OBJECT

public:
    explicit ForceDrawNew(QWidget *caller);
    bool init(qint64 eid);

protected:
    // The space bar and "z" work wherever the focus is.
    bool eventFilter(QObject *control, QEvent *event) override;

    bool has_unsaved_work() const override;
    bool save_work() override;

private:
    void arrange();
    void lay_out_positions();
    void show_drawsize();
    void show_config();
    void insert();
    void remove();
    void mirror();
    void order_as_entered();

    ForceDrawConfig config_;
    QStringList stored_; // the positions, as they were loaded or saved
    QComboBox *drawsize_;
    QLabel *entry_count_;
    LineList *entries_, *positions_;
    QPushButton *insert_, *remove_, *mirror_;
    QCheckBox *ignore_seeding_;
};
