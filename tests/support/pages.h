// Pages for tests of the main window: they note what is asked of them, and one may refuse to be left.
#pragma once

#include "shell/shell.h"

#include <QStringList>

// Shared by all pages of a test, which hold it by reference, so it must outlive them.
struct PageNotes {
    QStringList prepared;
    std::vector<Leaving> asked;
    bool may_leave = true;
    bool saving_fails = false; // when one is left
};

class NotingPage : public FeatureWindow {
public:
    NotingPage(const QString &name, PageNotes &notes, QWidget *parent) : FeatureWindow(parent), notes_(notes)
    {
        setObjectName(name);
    }
    void prepare() override { notes_.prepared.append(objectName()); }
    bool may_leave(Leaving why) override
    {
        // Noted before anything can fail, so an attempt that throws is counted as well.
        notes_.asked.push_back(why);
        if (notes_.saving_fails)
            throw std::runtime_error("cannot save the draw");
        return notes_.may_leave;
    }

private:
    PageNotes &notes_;
};

// Registers one function per feature; the shell calls it to make the page, under whose name the
// notes are kept.
inline void add_all_pages(Shell &shell, PageNotes &notes)
{
    const std::pair<Feature, const char *> pages[] = {
        {Feature::Overview, "overview"},   {Feature::Draw, "draw"},
        {Feature::Schedule, "schedule"},   {Feature::Assistant, "assistant"},
        {Feature::Documents, "documents"}, {Feature::Payments, "payments"},
        {Feature::Prints, "prints"},       {Feature::BackOffice, "back office"},
    };
    for (const auto &[feature, name] : pages)
        shell.add_feature(feature,
                          [name, &notes](QWidget *parent) { return new NotingPage(name, notes, parent); });
}
