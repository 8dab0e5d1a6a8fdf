// tournament configuration: what the tournament is called, where it is, and what players read and may enter
// online
#pragma once

#include "online/details/details_page.h"
#include "shell/dialog.h"

#include <QTabWidget>

class ScTdetails : public Dialog {
    Q_OBJECT

public:
    explicit ScTdetails(QWidget *caller);
    bool init();

protected:
    bool has_unsaved_work() const override;
    bool save_work() override { return save_pages(nullptr); }

private:
    void add_page(DetailsPage *page, const QString &caption);
    bool save_pages(DetailsPage *first); // in any case; then the others that have typed work

    QTabWidget *tabs_;
    std::vector<DetailsPage *> pages_;
};
