/*
 * Shows the ways to get around a city as a table below a header with the city's name. The cells
 * are all built when the view loads, and the data source hands them out by row. Each appearance is
 * tracked as a screen and as an event.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportViewController.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportHeaderView.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Transport/GuideTransportTableViewCell.h"

GuideTransportViewController::GuideTransportViewController(const CityGuide &guide)
    : CityGuideDetailViewController(guide), tableView_(std::make_shared<UITableView>())
{
    showTranslation(*this, "ios_welcome_transport");
}

void GuideTransportViewController::viewDidLoad()
{
    // The guide must have its content by now. The cells are made before the table gets its data
    // source, which counts and returns them.
    for (const GuideTransport &transport : guide().content->cityTransportation)
        cells_.push_back(std::make_shared<GuideTransportTableViewCell>(transport));
    tableView_->setBackgroundColor(resvanaBrightBlueColor04());
    // Only an estimate; the constraints in each cell decide the real height.
    tableView_->setEstimatedRowHeight(280);
    tableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    tableView_->setTableHeaderView(std::make_shared<GuideTransportHeaderView>(guide().city.cityName));
    // The empty footer leaves 10 below the last card, the same as the gap above each card.
    tableView_->setTableFooterView(std::make_shared<UIView>(QRectF(0, 0, 0, 10)));
    tableView_->setDataSource(this);
    addFillingSubview(*view(), tableView_);
}

void GuideTransportViewController::viewWillAppear(bool animated)
{
    CityGuideDetailViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Cityguide Transport");
    EventLog::skrell("city_guides_transport_list_viewed", guideEventData(guide()));
}
