// How many records a command has handled so far: shown in a label while it runs, and gone on every way out.
#pragma once

#include <QElapsedTimer>
#include <QLabel>

class RunningCount {
public:
    explicit RunningCount(QLabel *label) : label_(label) {}
    ~RunningCount() { label_->clear(); }
    RunningCount(const RunningCount &) = delete;
    RunningCount &operator=(const RunningCount &) = delete;

    void show(int count) const { show(QString::number(count)); }
    void show(const QString &progress) const
    {
        constexpr int as_fast_as_eyes_follow = 40; // ms: painting takes longer than many a record
        if (since_shown_.isValid() && !since_shown_.hasExpired(as_fast_as_eyes_follow))
            return;
        show_at_once(progress);
    }
    void show_at_once(const QString &stage) const // it may last, and no count follows soon
    {
        label_->setText(stage);
        label_->repaint();
        since_shown_.start();
    }

private:
    QLabel *label_;
    mutable QElapsedTimer since_shown_;
};
