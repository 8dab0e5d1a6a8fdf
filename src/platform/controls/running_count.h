// How many records a command has handled so far: shown in a label while it runs, and gone on every way out.
#pragma once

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
        label_->setText(progress);
        label_->repaint();
    }

private:
    QLabel *label_;
};
