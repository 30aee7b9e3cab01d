/*
 * A table source that adds no copy of the account's data, just two commands and its subscriptions.
 * The profile is read when the table asks for a row, and the subscriptions answer changes with
 * reload.
 */
#pragma once

#include "DataSources/RZDataSource.h"
#include "Platform/Text/AttributedString.h"

// The account's email address and its Facebook user, or an offer to link one. It follows the profile, the Facebook
// session and the language.
class RZFacebookDetailsDataSource : public RZDataSource
{
public:
    using Command = std::function<void()>;

    RZFacebookDetailsDataSource();

    // Either command may be set late, replaced or left empty, since the cells look it up when
    // tapped.
    void setConnectCommand(Command command) { connectCommand_ = std::move(command); }
    void setDisconnectCommand(Command command) { disconnectCommand_ = std::move(command); }

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;
    // The count is the same with and without a link: row 0 is the address, and row 1 changes its
    // content and height.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return 2; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    void reload() { notifySectionsRefreshed({0}); }
    std::shared_ptr<UITableViewCell> makeEmailCell() const;
    std::shared_ptr<UITableViewCell> makeConnectedCell();
    std::shared_ptr<UITableViewCell> makeConnectCell();

    Command connectCommand_, disconnectCommand_;
    Subscription profileChanges_, languageChanges_, facebookUserChanges_;
};
