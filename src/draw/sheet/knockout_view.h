// The sheet of a knock-out draw in the draw window.
#pragma once

#include "draw/draw_view.h"
#include "draw/sheet/sheet_painting.h"

#include <functional>

class KnockoutView : public DrawView {
    Q_OBJECT

public:
    KnockoutView(KnockoutSheet &sheet, const Event &event, const DrawTitles &titles, QWidget *parent);

    void show_titles(const DrawTitles &titles) override;
    QRect handle_place(int match) const override;
    void mark_handle(int match) override;
    int typed_box() const override;
    int box_after(Qt::Key key) const override;
    void type_in(int box) override;
    bool has_winner(int match) const override;
    void follow_winner(SheetPlace place, bool is_marked); // of that match
    void mark_first_round_match(int place);
    QPoint scrolling_to_place(int first_round_place, const QSize &viewport) const;
    void mark_cell(SheetPart part, int first_round_place); // this one alone
    void unmark_cell();

    const KnockoutSheet &sheet() const { return sheet_; }
    const Event &event_drawn() const { return event_; }
    QRect name_place(int first_round_place) const;
    QRect score_place(int round, int match) const; // for the text box in which a score is typed

    // Every edit works on a copy of the sheet and hands it over here with the places whose side, winner or
    // score it has changed. It is stored, as far as the draw was ever saved, and only then shown.
    void take_edited(const KnockoutSheet &edited_sheet, const std::vector<SheetPlace> &places);

protected:
    void show_options() override;
    bool handle_event(QEvent *event) override;
    void paintEvent(QPaintEvent *event) override;
    void mousePressEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseDoubleClickEvent(QMouseEvent *event) override;

private:
    void lay_out();
    bool has_players(int match) const;
    const SheetCell *cell_at(const QPoint &point) const; // the one in front

    KnockoutSheet &sheet_;
    const Event event_;
    SheetLook look_;
    SheetLayout layout_;
    const SheetCell *pressed_ = nullptr;
    int typed_match_ = -1; // the sheet has one text box at most: for its score
};

// What a press or a click in the sheet does. Whoever brings the edit fills it in at start; until then nothing
// happens.
struct KnockoutClicks {
    std::function<void(KnockoutView &view, SheetPlace place, Qt::MouseButton button)> name_pressed;
    std::function<void(KnockoutView &view, int place)> first_round_name_right_pressed;
    std::function<void(KnockoutView &view, int round, int match)> score_pressed, score_double_clicked;
    std::function<void(KnockoutView &view, int place)> position_clicked, country_clicked, seed_clicked;
};
KnockoutClicks &knockout_clicks();
