// The back office's tab for the tournament's website: what it shall have, and its files here, published and
// archived
#pragma once

#include "core/losses.h"
#include "shell/shell.h"
#include "website/archived_files.h"
#include "website/local_files.h"
#include "website/remote_files.h"
#include "website/site.h"
#include "website/website_draws.h"
#include "website/website_player_times.h"
#include "website/website_results.h"
#include "website/website_schedules.h"

#include <QComboBox>
#include <QTabWidget>

// Names are enough here, as the types appear only in the signature of Transfer. Code that calls
// such a function needs their full definitions.
struct TransferEnd;
class TransferView;

// prepare puts the tab back to its first panel and loads every list, while about_to_show brings
// the offered lines and the archive up to date and leaves the rest.
class WebsiteTab : public FeatureWindow {
    Q_OBJECT

public:
    explicit WebsiteTab(QWidget *parent);

    void prepare() override;
    void about_to_show() override;

private:
    QWidget *make_panels(const WebsiteBoxes &boxes);
    QWidget *make_files();
    std::vector<OfferedLines *> offered() const;
    void refresh_offered();
    SiteContent chosen_content() const;
    Losses left_out() const;

    void make_website();
    using Transfer = TransferEnd (*)(Program &program, const QString &shown_address, TransferView &view);
    // Uploading, refreshing and clearing share this one course, as their functions have the same
    // signature.
    void run(Transfer transfer);

    // This and status_ are set before the constructor's body, the others by make_panels and
    // make_files. Qt parents own them all.
    QComboBox *panels_menu_;
    WebsiteDraws *draws_;
    WebsiteSchedules *schedules_;
    WebsitePlayerTimes *player_times_;
    WebsiteResults *results_;
    QTabWidget *tabs_;
    LocalFiles *local_;
    RemoteFiles *remote_;
    ArchivedFiles *archived_;
    QLabel *status_;
};
