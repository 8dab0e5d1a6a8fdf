// How many events a player may enter online: here, and as the service last confirmed it
#pragma once

#include "online/details/details_page.h"
#include "online/details/online_settings.h"
#include "platform/controls/text_boxes.h"

#include <QCheckBox>
#include <array>

class LimitsColumn : public QWidget {
    Q_OBJECT

public:
    using Names = std::array<const char *, 5>; // of the boxes, and of the check box
    LimitsColumn(const QString &heading, const Names &names, QWidget *parent);

    EntryLimits value() const;
    QStringList texts() const; // the same
    void set_value(const EntryLimits &limits);
    void set_read_only();
    bool validate_maxevents(); // blank boxes become "0"

private:
    std::array<TextBox *, 4> boxes_;
    QCheckBox *mixed_are_doubles_;
};

class LimitsPage : public DetailsPage {
    Q_OBJECT

public:
    LimitsPage(const EntryLimits &local, const EntryLimits &online);

protected:
    QStringList texts() const override { return local_->texts(); }
    bool store() override;

private:
    void upload();
    void refresh();

    LimitsColumn *local_, *online_;
};
