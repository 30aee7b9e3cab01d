#include "iPhoneUI/ViewControllers/Guides/Landing/RZGuideLandingPageViewController.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/Places/GuidePhotos.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIProgressView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPageTracking.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/OfflineMapPrompt.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/RZGuideDownloadPromptView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/BlurredCityPhotoView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/GuideLandingRows.h"

RZGuideLandingPageViewController::RZGuideLandingPageViewController(const CityGuide &guide)
    : GuideLandingPage(guide), offlineMap_(std::make_shared<OfflineMapPrompt>(guide, [this] { showOfflineMap(); }))
{
    setTitle(guide.city.cityName);
    setEdgesForExtendedLayout({});
    if (Device::isTablet())
        navigationItem(*this).setLeftBarButtonItem(
            barButton("back", guarded(this, [this] { dismissViewController(true); }), UIBarButtonItemStyle::Done));
}

// View

static std::shared_ptr<UITableView> transparentTable()
{
    const auto table = std::make_shared<UITableView>();
    table->setBackgroundColor(Qt::transparent);
    table->setEstimatedRowHeight(110);
    table->setSeparatorColor(QColor(255, 255, 255, 77));
    table->setSeparatorInset({0, 16, 0, 16});
    table->setTableFooterView(std::make_shared<UIView>(QRectF(0, 0, 0, 16)));
    return table;
}

void RZGuideLandingPageViewController::viewDidLoad()
{
    initializedDate_ = Clock::now();
    view()->setBackgroundColor(Qt::black);
    addFillingSubview(*view(),
                      std::make_shared<BlurredCityPhotoView>(
                          guidePhotoURL(cityGuide().city.cityUFI, cityGuide().content->overview.photoPaths.value(0))));

    if (!Device::isTablet()) {
        const QColor button(255, 255, 255, 51);
        loaderView_ = std::make_shared<RZGuideDownloadPromptView>(
            RZGuideDownloadPromptView::Colors{Qt::white, Qt::transparent, button, button},
            [this] { offlineMap_->act(); });
    }
    table_ = transparentTable();
    showRows();
    addFillingSubview(*view(), table_);

    progressView_ = std::make_shared<UIProgressView>();
    progressView_->setProgressTintColor(resvanaGreenColor());
    progressView_->setTrackTintColor(Qt::transparent);
    addConstrainedSubviews(*view(), {progressView_});
    activate({progressView_->leading() == view()->leading(), progressView_->trailing() == view()->trailing(),
              progressView_->top() == view()->top()});
}

void RZGuideLandingPageViewController::showRows()
{
    rows_ = std::make_shared<GuideLandingRows>(
        cityGuide(), table_, loaderView_,
        GuideLandingRows::Actions{[this](GuideSection section) { showSection(section); },
                                  [this](bool isFocusedOnHotel) { showMap(isFocusedOnHotel); }});
    table_->setDataSource(rows_);
    table_->setDelegate(rows_);
}

void RZGuideLandingPageViewController::showOfflineMap()
{
    if (loaderView_)
        loaderView_->show(*offlineMap_);
    progressView_->setProgress(offlineMap_->progress(), offlineMap_->progress() > 0);
}

// Other screens

void RZGuideLandingPageViewController::showSection(GuideSection section)
{
    RZCrashlyticsWrapper::setSelector("showSection", *this);
    if (section != GuideSection::SavedPlaces)
        trackGuideEngagement();
    if (section == GuideSection::Districts)
        trackExposure("guides_district_objects"); // it only changed where the districts are read from
    pushScreen(*this, [&] { return makeGuideSection(section, cityGuide()); });
}

void RZGuideLandingPageViewController::showMap(bool isFocusedOnHotel)
{
    RZCrashlyticsWrapper::setSelector("showMap", *this);
    trackGuideEngagement();
    if (!isFocusedOnHotel)
        EventLog::skrell("city_guides_map_entry_point_viewed", guideEventData(cityGuide()));
    open(*this, GuideMapRoute{cityGuide().city.cityUFI, isFocusedOnHotel});
}

// Appearance

void RZGuideLandingPageViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    RZTripAssistant::forUFI(cityGuide().city.cityUFI)->synchronise();
    offlineMap_->startObserving();
    if (isMovingToParentViewController())
        trackCustomGoal(4, "guide_tabbed_navigation_iphone");
}

void RZGuideLandingPageViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    trackLoadTime();
    trackGuideVisit(cityGuide());
    RZTravelGuidesGoalTracking::sharedInstance().trackGuideUsagePoint();
}

void RZGuideLandingPageViewController::trackLoadTime()
{
    constexpr double notable = 2;
    const double now = Clock::now(), seconds = now - std::exchange(initializedDate_, std::nullopt).value_or(now);
    if (seconds < notable)
        return;
    QVariantMap data = guideEventData(cityGuide());
    data.insert("seconds", seconds);
    EventLog::skrell("city_guides_landing_page_load_time", data);
}

void RZGuideLandingPageViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    offlineMap_->stopObserving();
}

void RZGuideLandingPageViewController::didMoveToParentViewController(UIViewController *parent)
{
    UIViewController::didMoveToParentViewController(parent);
    if (!parent)
        RZTravelGuidesGoalTracking::sharedInstance().trackLandingScreenBounceBack();
}
