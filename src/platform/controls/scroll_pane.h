// What a window shows, whole where the screen has room for it; what doesn't fit scrolls.
#pragma once

#include <QScrollArea>

// The largest size that leaves a window and its frame on the screen.
QSize largest_size(const QWidget *window);

class ScrollPane : public QScrollArea {
    Q_OBJECT

public:
    explicit ScrollPane(QWidget *content, QWidget *parent = nullptr);
    ~ScrollPane() override;

    // Takes no more room than the screen leaves beside the rest of its window. Before the window is shown.
    void fit_to_screen();

    QSize sizeHint() const override;
    QSize minimumSizeHint() const override;

protected:
    bool eventFilter(QObject *watched, QEvent *event) override;

private:
    QSize rest_of_window(QSize pane);
    void measure_again();
    QSize within_room(QSize wanted) const;
    void show_control(QWidget *control);
    QSize room_{QWIDGETSIZE_MAX, QWIDGETSIZE_MAX};
};
