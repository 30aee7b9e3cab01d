/*
 * Ties the tablet's destination page together: taps in the search box open a calendar or the guest
 * picker, and their answers go through changeStay into the stay. The box itself only displays the
 * stay, which showStay hands to it. viewDidLoad arranges the views first and then attaches the
 * handlers. A search keeps the stay and opens the route for the page's location.
 */
#include "iPadUI/LandingPage/RZUFILandingPageViewController_iPad.h"

#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/LandingPage/RZUFILandingPageIpadDateView.h"
#include "iPadUI/LandingPage/RZUFILandingPageSearchIpadView.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

RZUFILandingPageViewController_iPad::RZUFILandingPageViewController_iPad(const LandingPageRoute &route)
    : DestinationPage(route), ufiTitle_(styledLabel(resvanaHeading4Medium(), Qt::white, 2)),
      searchView_(std::make_shared<RZUFILandingPageSearchIpadView>()),
      calendar_(std::make_shared<KalViewControllerPresentationHelper>())
{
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
    // The inner lambda captures day by reference, so changeStay has to run it before it returns.
    calendar_->onChangeDateCheckIn = [this](QDate day) { changeStay([&](Resvana &stay) { stay.setCheckin(day); }); };
    calendar_->onChangeDateCheckOut = [this](QDate day) { changeStay([&](Resvana &stay) { stay.setCheckout(day); }); };
}

void RZUFILandingPageViewController_iPad::arrange()
{
    constexpr double boxWidth = 460, margin = 40;
    showLocation();
    ufiTitle_->setTextAlignment(TextAlignment::Center);
    ufiTitle_->setAccessibilityTraits(TraitHeader);
    // Added first, so the picture lies behind the title and the search box.
    addFillingSubview(*view(), makeStartPicture());
    addConstrainedSubviews(*view(), {ufiTitle_, searchView_});
    // Only the box is centred; the title sits 40 above it and grows upwards when its text needs a
    // second line.
    activate({
        ufiTitle_->leading() == view()->leading() + margin,
        ufiTitle_->trailing() == view()->trailing() - margin,
        ufiTitle_->bottom() == searchView_->top() - margin,
        searchView_->width() == boxWidth,
        searchView_->centerX() == view()->centerX(),
        searchView_->centerY() == view()->centerY(),
    });
}

void RZUFILandingPageViewController_iPad::showLocation()
{
    ufiTitle_->setText(location_->string());
    setSpokenTitle(*this, location_->string());
}

void RZUFILandingPageViewController_iPad::showStay()
{
    searchView_->updateViewWithCurrentResvana(stay());
}

void RZUFILandingPageViewController_iPad::presentCalendar(bool forCheckin)
{
    // Copied on each opening, because the stay can have changed since the calendar was last shown.
    calendar_->checkIn = stay().checkin();
    calendar_->checkOut = stay().checkout();
    if (forCheckin)
        calendar_->presentCheckInDateKalInPooverFromView(searchView_->checkinDateView());
    else
        calendar_->presentCheckOutDateKalInPooverFromView(searchView_->checkoutDateView());
}

void RZUFILandingPageViewController_iPad::actionSearch()
{
    // The route carries only the location, not the dates or guests, so the stay is kept before the
    // search opens.
    keepStay();
    open(*this, SearchLocationRoute{location_});
}

// Guests

void RZUFILandingPageViewController_iPad::groupSearchDetailsViewEdit(RZGroupSearchDetailsView &)
{
    // A new picker is filled from the stay each time, so edits that were cancelled don't come
    // back.
    const auto picker = std::make_shared<RZGroupSearchOptionsViewController>();
    picker->setGroupSearchOptions(stay().searchOptions()->guestInfo());
    picker->setCheckoutDate(stay().checkout());
    picker->setDelegate(this);
    showPopover(picker, searchView_->groupSearchOptionsView(), {340, 420});
}

void RZUFILandingPageViewController_iPad::groupSearchOptionsViewControllerDidUpdateOptions(
    RZGroupSearchOptionsViewController &, const RZGuestInfo &guests)
{
    changeStay([&](Resvana &stay) { stay.setGuestInfo(guests); });
}

// A tap outside applies the guests, which also closes their popover.
bool RZUFILandingPageViewController_iPad::popoverControllerShouldDismissPopover(UIPopoverController &popover)
{
    // The reference cast throws std::bad_cast for a popover of another type, so each popover that
    // asks here has to be an IPadPopoverViewController.
    const auto &content = dynamic_cast<IPadPopoverViewController &>(popover).rootViewController();
    const auto picker = std::dynamic_pointer_cast<RZGroupSearchOptionsViewController>(content);
    if (picker)
        picker->apply();
    // False for the guest picker, as apply already closes it; for other content the base class
    // decides.
    return !picker && IPadViewController::popoverControllerShouldDismissPopover(popover);
}
