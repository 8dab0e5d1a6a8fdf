// The lists of day, month and two digits of the year, of which a date is put together. The century is given
// from outside.
#pragma once

#include <QComboBox>
#include <QDate>
#include <array>

class DateBoxes : public QWidget {
    Q_OBJECT

public:
    DateBoxes(const std::array<const char *, 3> &names, QWidget *parent);

    QDate date() const;
    void show_day(const QString &key); // "fri05oct07"
    void set_century(int century);     // 20 is the one of 2007

private:
    void offer_days(); // as many as the month has

    int century_ = 20;
    int wanted_day_ = 1; // the month shown can lack it, and the next one have it
    QComboBox *day_, *month_, *year_;
};
