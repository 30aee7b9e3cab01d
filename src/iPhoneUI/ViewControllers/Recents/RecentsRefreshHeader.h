#pragma once

#include "Core/Recents/RecentsSync.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"

// Pull to refresh for a list that is kept in the account. It shows only for signed-in users.
class RecentsRefreshHeader : public Object, public ORBRefreshTableHeaderDelegate
{
public:
    explicit RecentsRefreshHeader(std::shared_ptr<UITableView> table);

    // Also refreshes the list if it is stale. Without `canPull`, the header stays hidden.
    void start(RecentsSync sync, bool canPull);
    void endLoading();

    void scrollViewDidScroll();
    void scrollViewDidEndDragging();

private:
    void updateRefreshHeaderView();
    void showLoading();
    void endLoadingIfFinished();

    bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &) override;
    bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &) override { return sync_.isLoading(); }
    std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &) override
    {
        return sync_.lastUpdate();
    }

    const std::shared_ptr<UITableView> table_;
    const std::shared_ptr<ORBRefreshTableHeaderView> header_;
    RecentsSync sync_;
    bool canPull_ = false;
    Subscription profileChanges_, loadingChanges_;
};
