/*
 * Asks in a modal dialog for one of the payment_criteria and returns its place in that table, or
 * nothing if the dialog is not accepted. The lines are added in the table's order, which is why
 * the current line's number can serve as the result. A double click on a line does the same as the
 * "compile" button.
 */
#include "payments/payments_compile.h"

#include "payments/charges.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "shell/dialog.h"

std::optional<int> choose_payment_criterion(QWidget *caller, qint64 earlier)
{
    Dialog dialog("payments_compile", "payments compile", caller);
    auto *criteria = new LineList("List1");
    for (const PaymentCriterion &criterion : payment_criteria)
        criteria->add_line({criterion.choice});
    criteria->select_quietly(static_cast<int>(std::clamp<qint64>(earlier, 0, criteria->count() - 1)));
    criteria->setMinimumWidth(criteria->fontMetrics().horizontalAdvance(payment_criteria[1].choice) + 40);
    criteria->setFixedHeight(6 * criteria->fontMetrics().lineSpacing());
    on(criteria, &LineList::line_double_clicked, &dialog, [&] { dialog.accept(); });

    auto *content = new QVBoxLayout;
    content->addWidget(make_label("Label1", "payments options", &dialog));
    content->addWidget(criteria);
    dialog.lay_out(content, {make_main_button("Command1", "compile", &dialog, [&] { dialog.accept(); }),
                             make_button("Command2", "close", &dialog, [&] { dialog.reject(); })});
    if (dialog.exec() != QDialog::Accepted)
        return {};
    return criteria->current();
}
