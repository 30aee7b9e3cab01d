/*
 * Ties a pull-to-refresh header on a table to the sync of a store. The constructor adds the
 * header, and start() then supplies the sync and shows its present state. After that, the owner
 * forwards scroll events, a pull triggers an update, and the sync's notification ends the loading
 * state. The header is hidden unless pulling is allowed and the user is signed in.
 */
#include "iPhoneUI/ViewControllers/Recents/RecentsRefreshHeader.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

static constexpr double refreshHeaderHeight = 600;

// The header sits at y = -600 with a height of 600, so it ends exactly at the top of the rows and
// shows only when the table is pulled down.
RecentsRefreshHeader::RecentsRefreshHeader(std::shared_ptr<UITableView> table)
    : table_(std::move(table)), header_(std::make_shared<ORBRefreshTableHeaderView>(
                                    QRectF(0, -refreshHeaderHeight, table_->bounds().width(), refreshHeaderHeight)))
{
    header_->setAutoresizingMask(FlexibleWidth);
    table_->addSubview(header_);
    updateRefreshHeaderView();
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &) { updateRefreshHeaderView(); });
}

void RecentsRefreshHeader::start(RecentsSync sync, bool canPull)
{
    sync_ = std::move(sync);
    canPull_ = canPull;
    header_->setDelegate(this);
    // Observed before the update below, so that a refresh that ends quickly is not missed.
    loadingChanges_ = NotificationCenter::observe(sync_.loadingNotification, [this](const Notification &) {
        // A store may post before it marks its refresh as finished.
        DispatchQueue::main().async(guarded(this, [this] { endLoadingIfFinished(); }));
    });
    // Needed again because canPull_ has just changed.
    updateRefreshHeaderView();
    if (!sync_.isLoading() && sync_.isDue())
        sync_.update();
    // Loading is asked once more, since update() may have started it or done nothing.
    sync_.isLoading() ? showLoading() : endLoading();
}

void RecentsRefreshHeader::updateRefreshHeaderView()
{
    header_->setHidden(!canPull_ || !RZUserProfileService::instance().isAuthenticated());
}

void RecentsRefreshHeader::showLoading()
{
    if (!header_->isHidden())
        header_->showLoading(*table_, false);
}

void RecentsRefreshHeader::endLoading()
{
    // Unlike the other calls, this one does not check for a hidden header, so one that was hidden
    // during a refresh is still reset.
    header_->orbRefreshScrollViewDataSourceDidFinishedLoading(*table_);
}

void RecentsRefreshHeader::endLoadingIfFinished()
{
    // The notification can arrive while another refresh is running; the header then stays as it
    // is.
    if (!sync_.isLoading())
        endLoading();
}

void RecentsRefreshHeader::scrollViewDidScroll()
{
    if (!header_->isHidden())
        header_->orbRefreshScrollViewDidScroll(*table_);
}

void RecentsRefreshHeader::scrollViewDidEndDragging()
{
    if (!header_->isHidden())
        header_->orbRefreshScrollViewDidEndDragging(*table_);
}

bool RecentsRefreshHeader::orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &)
{
    sync_.update();
    // False if the update did not start or is already over, so the header is not told to wait for
    // an end that may not come.
    return sync_.isLoading();
}
