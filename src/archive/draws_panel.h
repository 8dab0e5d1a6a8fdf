// The draws of a results file in a list, with the menu that shows, prints and saves them.
#pragma once

#include "pictures/printing/draw_runs.h"
#include "platform/controls/command_menu.h"

#include <QCheckBox>

class DrawsPanel : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *list, *count, *menu;
    };
    // The director reads `none_selected` when there is nothing to print or save.
    DrawsPanel(const Names &names, const QString &none_selected, QWidget *parent);

    LineList *list() const { return draws_; }
    CommandMenu *menu() const { return menu_; }
    bool with_countries() const { return with_countries_->isChecked(); }

    void show_draws(const Records &records); // of one file
    void clear();

    bool has_selection(const QString &none_selected) const; // if not, the director has read so
    ListedDraw draw_at(int line) const;

    // One draw alone, with the options as they stand; the list stays as it is.
    void print(const ListedDraw &draw);
    void save_image(const ListedDraw &draw);

signals:
    void view_wanted(const ListedDraw &draw);

private:
    void arrange();
    PictureOptions options() const;
    DrawRun run_over(const ListedDraw &draw) const;

    LineList *draws_;
    QLabel *count_, *at_work_;
    CommandMenu *menu_;
    QCheckBox *in_halves_, *with_countries_;
    TextBox *copies_;
    std::optional<Records> records_; // of the draws in the list
};

// Without times, which results files don't have.
PictureOptions results_picture_options(bool with_countries, bool in_halves);
