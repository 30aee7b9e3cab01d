/*
 * Shows the active trips as a strip of cards and opens the destination screen for a tapped card
 * or, by itself, for a current stay. Each reload fetches the trips, refills the strip and tries
 * that automatic opening again. It runs before the screen appears, on trip changes until the
 * screen has disappeared, and on a language change.
 */
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Tracking/LaunchReason.h"
#include "Core/Trips/Trips.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasView.h"

void UpcomingResvanasViewController::loadView()
{
    strip_ = std::make_shared<UpcomingResvanasView>(guarded(this, [this](const auto &resvana, const auto &card) {
        open(*this, DestinationScreenRoute{resvana, card.imageView()});
    }));
    strip_->setHidden(true);
    setView(strip_);
}

void UpcomingResvanasViewController::viewWillAppear(bool)
{
    observers_ = observeActiveTrips([this] { reload(); });
    reload();
}

void UpcomingResvanasViewController::viewDidAppear(bool)
{
    showCurrentStayOnce();
}

void UpcomingResvanasViewController::viewDidDisappear(bool)
{
    observers_.clear();
}

void UpcomingResvanasViewController::reload()
{
    resvanas_ = activeTrips();
    strip_->setResvanas(resvanas_, signedInProfile().firstName);
    strip_->setHidden(resvanas_.empty());
    showCurrentStayOnce();
}

void UpcomingResvanasViewController::showCurrentStayOnce()
{
    // Both reload() and viewDidAppear() come here, because either the trips or the visibility can
    // be ready last. The flag takes the result of open(), so an opening that fails is tried again.
    if (launchReason() != LaunchReason::User || hasShownStay_ || !isVisible() || presentedViewController())
        return;
    const auto current = std::ranges::find_if(resvanas_, &RZCompletedResvana::isCurrent);
    if (current != resvanas_.end())
        hasShownStay_ = open(*this, DestinationScreenRoute{*current, strip_->firstCard()->imageView()});
}
