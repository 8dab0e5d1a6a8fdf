// A match of the order of play as one line, laid out for one of three orders.
#pragma once

#include "core/words.h"
#include "documents/match_texts.h"

#include <QStringList>

enum class ScheduleOrder { ByCourt, ByTime, ByEvent };
QStringList schedule_orders(const Words &words); // as the director chooses among them, in the same order

struct ScheduleTexts {
    QString number; // its place in the order of play
    QString court;  // "(court 2)"
    QString sides, time, event, round;
    QString score; // "(to finish)" and the score
    QString note;
};
ScheduleTexts schedule_texts(const Row &match, const Words &words, const ShownDetails &shown);

QString schedule_line(const ScheduleTexts &texts, ScheduleOrder order, const Words &words);
