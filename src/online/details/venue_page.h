// Where the tournament is played
#pragma once

#include "online/details/details_page.h"
#include "platform/controls/text_boxes.h"

#include <QComboBox>

class VenuePage : public DetailsPage {
    Q_OBJECT

public:
    VenuePage();

protected:
    QStringList texts() const override
    {
        // The country comes from a combo box, so its shown text is taken; the other three controls
        // give their own value, venue first, surface last.
        return {venue_->value(), address_->value(), country_->currentText(), surface_->value()};
    }
    bool store() override;

private:
    TextArea *venue_, *address_;
    QComboBox *country_;
    TextBox *surface_;
};
