#include "iPadUI/LandingPage/RZUFILandingPageViewController_iPad.h"

#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPadUI/LandingPage/RZUFILandingPageIpadDateView.h"
#include "iPadUI/LandingPage/RZUFILandingPageSearchIpadView.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

static Resvana &stay()
{
    return *Resvana::currentResvana();
}

RZUFILandingPageViewController_iPad::RZUFILandingPageViewController_iPad(std::shared_ptr<const Location> location,
                                                                         Place place, QDate presetCheckin)
    : location_(std::move(location)), place_(place), ufiTitle_(styledLabel(resvanaHeading4Medium(), Qt::white, 2)),
      searchView_(std::make_shared<RZUFILandingPageSearchIpadView>()),
      calendar_(std::make_shared<KalViewControllerPresentationHelper>())
{
    changeStay([&](Resvana &stay) {
        stay.setDestination(location_);
        stay.setIsDefaultDestination(false);
        if (presetCheckin.isValid())
            stay.setCheckin(presetCheckin);
    });
}

RZUFILandingPageViewController_iPad::~RZUFILandingPageViewController_iPad() = default;

void RZUFILandingPageViewController_iPad::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    arrange();
    searchView_->checkinDateView()->onTap([this] { presentCalendar(true); });
    searchView_->checkoutDateView()->onTap([this] { presentCalendar(false); });
    searchView_->groupSearchOptionsView()->setDelegate(this);
    searchView_->searchButton()->onTap([this] { actionSearch(); });
    calendar_->onChangeDateCheckIn = [this](QDate day) { changeStay([&](Resvana &stay) { stay.setCheckin(day); }); };
    calendar_->onChangeDateCheckOut = [this](QDate day) { changeStay([&](Resvana &stay) { stay.setCheckout(day); }); };
}

void RZUFILandingPageViewController_iPad::arrange()
{
    constexpr double boxWidth = 460, margin = 40;
    showName();
    ufiTitle_->setTextAlignment(TextAlignment::Center);
    ufiTitle_->setAccessibilityTraits(TraitHeader);
    addFillingSubview(*view(), makeStartPicture());
    addConstrainedSubviews(*view(), {ufiTitle_, searchView_});
    activate({
        ufiTitle_->leading() == view()->leading() + margin,
        ufiTitle_->trailing() == view()->trailing() - margin,
        ufiTitle_->bottom() == searchView_->top() - margin,
        searchView_->width() == boxWidth,
        searchView_->centerX() == view()->centerX(),
        searchView_->centerY() == view()->centerY(),
    });
}

void RZUFILandingPageViewController_iPad::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("UFI Landing Page");
    searchBehind_.screenWillAppear();
    stayChanges_ =
        NotificationCenter::observe(RZResvanaObjectWasChangedNotification, [this](const auto &) { showStay(); });
    showStay();
}

void RZUFILandingPageViewController_iPad::viewWillDisappear(bool animated)
{
    IPadViewController::viewWillDisappear(animated);
    if (presentedViewController())
        return;
    stayChanges_.end(); // what is put back belongs to the next screen
    searchBehind_.screenWillDisappear();
}

void RZUFILandingPageViewController_iPad::willMoveToParentViewController(UIViewController *parent)
{
    IPadViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

void RZUFILandingPageViewController_iPad::languageChange()
{
    IPadViewController::languageChange();
    location_ = translatedLocation(location_);
    showName();
    showStay();
}

void RZUFILandingPageViewController_iPad::showName()
{
    ufiTitle_->setText(location_->string());
    setSpokenTitle(*this, location_->string());
}

// The start screen below a link's page keeps its changes too.
void RZUFILandingPageViewController_iPad::changeStay(const std::function<void(Resvana &stay)> &change)
{
    if (place_ == Place::AboveStartScreen)
        change(stay());
    else
        searchBehind_.change(change);
}

void RZUFILandingPageViewController_iPad::showStay()
{
    searchView_->updateViewWithCurrentResvana(stay());
}

void RZUFILandingPageViewController_iPad::presentCalendar(bool forCheckin)
{
    calendar_->checkIn = stay().checkin();
    calendar_->checkOut = stay().checkout();
    if (forCheckin)
        calendar_->presentCheckInDateKalInPooverFromView(searchView_->checkinDateView());
    else
        calendar_->presentCheckOutDateKalInPooverFromView(searchView_->checkoutDateView());
}

void RZUFILandingPageViewController_iPad::actionSearch()
{
    searchBehind_.keepChange();
    open(*this, SearchLocationRoute{location_});
}

// Guests

void RZUFILandingPageViewController_iPad::groupSearchDetailsViewEdit(RZGroupSearchDetailsView &)
{
    const auto picker = std::make_shared<RZGroupSearchOptionsViewController>();
    picker->setGroupSearchOptions(stay().searchOptions()->guestInfo());
    picker->setCheckoutDate(stay().checkout());
    picker->setDelegate(this);
    showPopover(picker, searchView_->groupSearchOptionsView(), {340, 420});
}

void RZUFILandingPageViewController_iPad::groupSearchOptionsViewControllerDidSelectOptions(
    RZGroupSearchOptionsViewController &editor, const RZGuestInfo &guests)
{
    groupSearchOptionsViewControllerDidUpdateOptions(editor, guests);
    hidePopover();
}

// A tap outside the popover keeps the changes.
void RZUFILandingPageViewController_iPad::groupSearchOptionsViewControllerDidUpdateOptions(
    RZGroupSearchOptionsViewController &, const RZGuestInfo &guests)
{
    changeStay([&](Resvana &stay) { stay.setGuestInfo(guests); });
}
