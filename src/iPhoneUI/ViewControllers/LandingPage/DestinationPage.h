/*
 * Keeps the shared current stay in step with one destination. The constructor writes the route's
 * place and check-in into it, and the derived page draws the result through showLocation and
 * showStay. Edits enter through changeStay, and the change notification brings them back to the
 * views while the page listens. isPushed_ decides whether an edit goes through searchBehind_ or
 * straight to the stay.
 */
#pragma once

#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/SearchBehindScreen.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewControllerDelegate.h"

// The page of a destination on phones and tablets, which edits the current stay. Without a search, a pushed page puts
// the former stay back when it disappears. `Screen` is the device's base class of screens.
template <class Screen>
class DestinationPage : public Screen,
                        public RZGroupSearchDetailsViewDelegate,
                        public RZGroupSearchOptionsViewControllerDelegate
{
public:
    void viewWillAppear(bool animated) override
    {
        Screen::viewWillAppear(animated);
        GoogleAnalyticsHelper::trackScreen("UFI Landing Page");
        searchBehind_.screenWillAppear();
        // Listening starts on each appearance, and the showStay after it picks up what changed
        // while the page was away.
        stayChanges_ =
            NotificationCenter::observe(RZResvanaObjectWasChangedNotification, [this](const auto &) { showStay(); });
        showStay();
    }

    void viewWillDisappear(bool animated) override
    {
        Screen::viewWillDisappear(animated);
        // A picker on top leaves the page in use beneath it, so its stay has to remain and the
        // listening has to go on.
        if (this->presentedViewController())
            return;
        stayChanges_.end(); // what is put back belongs to the next screen
        searchBehind_.screenWillDisappear();
    }

    void willMoveToParentViewController(UIViewController *parent) override
    {
        Screen::willMoveToParentViewController(parent);
        hideBackButtonTitle(*this, parent);
    }

    void languageDidChange() override
    {
        Screen::languageDidChange();
        // Comes first because showLocation reads the name from location_.
        location_ = translatedLocation(location_);
        showLocation();
        showStay();
    }

protected:
    explicit DestinationPage(const LandingPageRoute &route) : location_(route.location), isPushed_(route.isPushed)
    {
        changeStay([&](Resvana &stay) {
            stay.setDestination(location_);
            stay.setIsDefaultDestination(false);
            // Without a valid date in the route, the stay keeps the check-in it already has.
            if (route.checkin.isValid())
                stay.setCheckin(route.checkin);
        });
    }

    // A current stay must exist. It is looked up on each call, so no reference to an older one is
    // held.
    static Resvana &stay() { return *Resvana::currentResvana(); }
    // The start screen, whose place a link's page takes, keeps its changes too.
    void changeStay(const std::function<void(Resvana &stay)> &change)
    {
        if (isPushed_)
            searchBehind_.change(change);
        else
            change(stay());
    }
    void keepStay() { searchBehind_.keepChange(); }

    // The constructor can't call these two, as the derived page isn't built at that point.
    virtual void showLocation() = 0;
    virtual void showStay() = 0;

    void groupSearchOptionsViewControllerDidSelectOptions(RZGroupSearchOptionsViewController &editor,
                                                          const RZGuestInfo &guests) override
    {
        // A choice closes the editor the same way as a cancel, then stores the guests.
        this->groupSearchOptionsViewControllerDidCancel(editor);
        changeStay([&](Resvana &stay) { stay.setGuestInfo(guests); });
    }

    std::shared_ptr<const Location> location_;
    const bool isPushed_;

private:
    SearchBehindScreen searchBehind_;
    Subscription stayChanges_;
};
