/*
 * Confirms a submitted request and offers OK as the way on, which hands control back to whoever
 * opened the screen through didReturn_.
 */
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestConfirmationViewController.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"

RZSpecialRequestConfirmationViewController::RZSpecialRequestConfirmationViewController(std::function<void()> didReturn)
    : ReservationChangeScreen("pb_sreq_confirmation_title"_tag, "Special requests confirmation"),
      didReturn_(std::move(didReturn))
{
    // Going back would reveal the form whose request has just been sent, so the button is hidden.
    navigationItem(*this).setHidesBackButton(true);
}

void RZSpecialRequestConfirmationViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("pb_desc_request_submitted"_tag);
    showMainButton("OK"_tag, [this] { didPressDoneButton(); });
}

void RZSpecialRequestConfirmationViewController::viewWillAppear(bool animated)
{
    ReservationChangeScreen::viewWillAppear(animated);
    EventLog::skrell("special_request_confirmation_displayed");
}

void RZSpecialRequestConfirmationViewController::didPressDoneButton()
{
    // Must not be empty, since calling an empty std::function throws. The tracking after it uses
    // no member of this screen.
    didReturn_();
    EventLog::skrell("special_request_confirmation_dismissed");
    GoogleAnalyticsHelper::trackEvent("dismiss special request confirmation", "Special request automation");
}
