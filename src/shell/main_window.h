// The main window: menu bar, toolbar, and below them one page at a time.
#pragma once

#include "shell/shell.h"

#include <QMainWindow>
#include <QStackedWidget>

class MenuBar;
class Toolbar;

class MainWindow : public Guarded<QMainWindow> {
    Q_OBJECT

public:
    explicit MainWindow(Shell &shell);

    void add_page(QWidget *page);
    void show_page(QWidget *page); // nullptr: the page of a program without a tournament
    void renew();                  // after a tournament was opened or closed
    void show_caption();
    void mark_buttons(std::optional<Feature> front, std::optional<Feature> left);

protected:
    void closeEvent(QCloseEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;

private:
    Shell &shell_;
    MenuBar *menu_bar_;
    Toolbar *toolbar_;
    QStackedWidget *pages_;
    QWidget *no_tournament_;
};
