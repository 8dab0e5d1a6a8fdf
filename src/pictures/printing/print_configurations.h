// Print configurations: where on the paper the pictures of a kind of draw go. They lie in "init.vmd" and
// serve every tournament. One of each kind is its default, which draws are printed by.
#pragma once

#include "pictures/picture_sizes.h"
#include "platform/database.h"

#include <QPageLayout>

// On the part of the page that the printer reaches, in whole percent of it.
struct Placement {
    QPageLayout::Orientation orientation = QPageLayout::Portrait;
    int left = 0, top = 0, width = 100, height = 100;
    bool shows_nothing() const { return width == 0 || height == 0; }
    bool operator==(const Placement &) const = default;
};
constexpr auto refusal_of_no_size = "width and height must be between 1 and 100";
QString orientation_name(QPageLayout::Orientation orientation); // "portrait", "landscape"

struct PrintConfiguration {
    qint64 idx = 0;
    QString name;
    DrawKind kind;
    Placement placement;
    bool is_default = false;
    bool is_system = false; // came with the program: it can become the default, and never changes
};

std::vector<PrintConfiguration> print_configurations(Database &init_db, const DrawKind &kind);
std::optional<PrintConfiguration> read_print_configuration(Database &init_db, qint64 idx);
std::optional<PrintConfiguration> default_print_configuration(Database &init_db, const DrawKind &kind);

// Each answers why it was refused; empty: done. The names are checked for their characters already.
QString refuse_configuration_name(const QString &name);
QString save_print_configuration(Database &init_db, qint64 idx, const QString &name,
                                 const Placement &placement);
struct AddedConfiguration {
    qint64 idx = 0;
    QString refusal = {};
};
AddedConfiguration add_print_configuration(Database &init_db, const DrawKind &kind, const QString &name,
                                           const Placement &placement); // never the default
QString delete_print_configuration(Database &init_db, qint64 idx); // a system one takes a default's place

void make_default_configuration(Database &init_db, const PrintConfiguration &configuration);
