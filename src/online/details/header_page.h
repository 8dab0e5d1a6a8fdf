// The tournament's name, dates and currency
#pragma once

#include "online/details/details_page.h"
#include "online/details/header.h"
#include "platform/controls/text_boxes.h"

class HeaderPage : public DetailsPage {
    Q_OBJECT

public:
    HeaderPage();

    void focus_name() { name_->setFocus(); }
    QString name_and_dates() const; // as lines of a text

protected:
    QStringList texts() const override { return {name_->value(), currency_->value()}; }
    bool store() override;

private:
    TournamentHeader typed() const;
    void upload();
    void set_dates();

    TextBox *name_, *dates_, *currency_;
};
