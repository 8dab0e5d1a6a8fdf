// What the program must do so quickly that nobody waits. Each file of this folder measures one subject on
// data that it makes itself; its function is declared below and called by `main`.
#pragma once

#include <QElapsedTimer>
#include <algorithm>
#include <cstdio>
#include <vector>

// Prints the middle one of several runs beside its limit: at least about twice what a quiet machine needs, so
// that noise alone is never too slow.
template <class Run>
void figure(const char *what, double limit_ms, Run run)
{
    std::vector<double> times;
    for (int i = 0; i < 5; ++i) {
        QElapsedTimer timer;
        timer.start();
        run();
        times.push_back(static_cast<double>(timer.nsecsElapsed()) / 1e6);
    }
    std::sort(times.begin(), times.end());
    const double middle = times[times.size() / 2];
    std::printf("%-70s %8.1f ms  of %5.0f ms%s\n", what, middle, limit_ms,
                middle > limit_ms ? "  TOO SLOW" : "");
}

void measure_start();
void measure_tournaments();
void measure_entries();
void measure_doubles();
void measure_draws();
void measure_edits();
void measure_lists();
void measure_results();
void measure_schedule();
void measure_assistant();
void measure_days();
void measure_documents();
void measure_pages();
void measure_printing();
void measure_sheets();
void measure_pictures();
void measure_payments();
void measure_interchange();
void measure_online();
void measure_archive();
void measure_website();
void measure_upload();
