/*
 * An event filter gathers typed digits into a number and moves a combo box to the entry that
 * matches. A key press goes through add() and entry_with(); the digits, the time of the last one
 * and the entry to fall back on are kept between presses.
 */
#include "platform/controls/typed_number.h"

#include "platform/clock.h"

#include <QAbstractItemView>
#include <QKeyEvent>

namespace {

// Sees the keys of the closed list and of the open one.
class TypedNumber : public QObject {
public:
    TypedNumber(QComboBox *box, const std::function<void(int)> &typed)
        : QObject(box), box_(box), typed_(typed)
    {
        box->installEventFilter(this);
        box->view()->installEventFilter(this);
    }

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override
    {
        if (event->type() == QEvent::FocusOut)
            digits_.clear();
        if (event->type() != QEvent::KeyPress)
            return false;
        const auto &key = *static_cast<QKeyEvent *>(event);
        const QString typed = key.text();
        // The size has to be checked too, as "12" also sorts between "0" and "9".
        if (typed.size() != 1 || typed < "0" || typed > "9")
            return false;
        const bool is_open = receiver != box_;
        const int number = add(typed);
        // Set by the first digit alone: with entries 1 to 12 and 7 chosen, "3" goes to 3, but "35"
        // has no entry and goes back to 7, not to 3.
        if (digits_.size() == 1)
            before_ = is_open ? box_->view()->currentIndex().row() : box_->currentIndex();
        const int entry = entry_with(number), chosen = entry < 0 ? before_ : entry;
        // In the open list just the highlight moves, and `typed_` isn't called.
        if (is_open) {
            box_->view()->setCurrentIndex(box_->model()->index(chosen, box_->modelColumn()));
            return true;
        }
        box_->setCurrentIndex(chosen);
        if (typed_)
            typed_(number);
        return true;
    }

private:
    // After a second a new number begins.
    int add(const QString &digit)
    {
        if (last_.msecsTo(now()) > 1000 || digits_.size() == 4)
            digits_.clear();
        last_ = now();
        digits_ += digit;
        // Typing 2, 0, 2, 5 gives 2, 20, 202 and then 25.
        return (digits_.size() == 4 ? digits_.last(2) : digits_).toInt();
    }

    int entry_with(int number) const
    {
        for (int entry = 0; entry < box_->count(); ++entry) {
            const QString text = box_->itemText(entry);
            bool is_number = false;
            const int shown = text.toInt(&is_number);
            const int meant = is_number ? shown : entry + 1; // a month's name
            if (!text.isEmpty() && meant == number)
                return entry;
        }
        return -1;
    }

    QComboBox *const box_;
    const std::function<void(int)> typed_;
    QString digits_;
    int before_ = -1; // entry, when the number began
    QDateTime last_ = now();
};

} // namespace

void choose_by_typed_number(QComboBox *box, const std::function<void(int)> &typed)
{
    // The box is its parent and deletes it, so no pointer is kept here.
    new TypedNumber(box, typed);
}
