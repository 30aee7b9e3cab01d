/*
 * Adds a footer with messages to the overview's data source. The footer comes from the manager and
 * is kept in footerView_ until the messages change or the content is reset; the table's next
 * request then fetches a new one.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewReinforcementMessagesRedesignDataSource.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageManager.h"

RZResvanaOverviewReinforcementMessagesRedesignDataSource::RZResvanaOverviewReinforcementMessagesRedesignDataSource(
    std::shared_ptr<const Resvana> stay, const std::shared_ptr<RZDataSource> &overview)
    : manager_(std::make_shared<ResvanaProcessReinforcementMessageManager>(std::move(stay)))
{
    RZComposedDataSource::addDataSource(overview);
    messageChanges_ = NotificationCenter::observe(ResvanaProcessReinforcementMessageManagerViewsChangedNotification,
                                                  [this](const auto &) {
                                                      // The kept view goes before the refresh, as the
                                                      // table asks for the footer again and would
                                                      // otherwise get the old one.
                                                      footerView_ = nullptr;
                                                      notifySectionsRefreshed({0});
                                                  });
}

void RZResvanaOverviewReinforcementMessagesRedesignDataSource::resetContent()
{
    footerView_ = nullptr;
    RZComposedDataSource::resetContent();
}

std::shared_ptr<UIView>
RZResvanaOverviewReinforcementMessagesRedesignDataSource::tableViewViewForFooterInSection(UITableView &, int)
{
    // A null from the manager isn't remembered as an answer: the next request asks it again.
    if (!footerView_)
        footerView_ = manager_->currentReinforcementFooterView();
    return footerView_;
}
