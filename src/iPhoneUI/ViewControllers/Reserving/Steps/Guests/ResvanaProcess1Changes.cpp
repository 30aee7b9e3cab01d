// How the first step follows changes of the rooms, the purpose of the trip and the account.

#include "Core/Account/RZUserProfileService.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/PropertyPage/HotelCall.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/SharedScreen.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/ResvanaProcess1ViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/SignOutAlert.h"

#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/ResvanaProcess2ViewController.h"

// Takes a snapshot of the token and the membership flag, which reloadIfAccountChanged compares
// with the one the form was last built for.
auto ResvanaProcess1ViewController::Account::current() -> Account
{
    const RZUserProfileService &service = RZUserProfileService::instance();
    return {service.authToken(), service.isLumaro()};
}

// Step two stays in nextVC_ after the user has gone back from it, so both steps have to be asked.
bool ResvanaProcess1ViewController::hasSubmitted() const
{
    return isSubmitting() || (nextVC_ && nextVC_->isSubmitting());
}

void ResvanaProcess1ViewController::reloadPrices(FormPrices::Dialog dialog, std::function<void()> didFail)
{
    // The button is disabled during the load and enabled again on success and failure alike.
    // didFail runs last, after the table is up to date, because it may pop a screen.
    formView().nextButton->setEnabled(false);
    prices_.load(dialog, guarded(this, [this, didFail](bool isLoaded) {
                     formView().nextButton->setEnabled(true);
                     updateTableViewFields();
                     if (!isLoaded && didFail)
                         didFail();
                 }));
}

void ResvanaProcess1ViewController::travelPurposeUpdated()
{
    updateTableViewFields();
    // Only a business trip earns points, and they come with the prices.
    if (RZBonusManager::sharedInstance().bonusProgramExperimentEnabled())
        reloadPrices(FormPrices::Dialog::None);
}

void ResvanaProcess1ViewController::actionShowAddRoomController()
{
    // This goal counts the tap itself, even one made offline. proceedWithVerifiedEmail tracks goal
    // 2 of the same experiment.
    trackCustomGoal(1, roomSelectionExperiment);
    if (!ApplicationServices::shared().online())
        return showNoInternetMessage();
    // This screen is the delegate, so a room added there comes back through
    // roomSelectionControllerDidAddRoom, which reloads the prices.
    open(*this,
         AvailabilityRoute{.hotel = resvana()->hotel(),
                           .asRoomsOnlyModal = true,
                           .modalRoomSelectionDelegate = this,
                           .trackingContext = reservationFlowTrackingContext()});
}

void ResvanaProcess1ViewController::actionLogin()
{
    setUserFillsOutResvanaProcessForm(true);
    open(*this, SignInRoute{});
    RZCrashlyticsWrapper::setSelector("actionLogin", *this);
    GoogleAnalyticsHelper::trackEvent("tap", "resvana_process", "log_in");
}

void ResvanaProcess1ViewController::actionLogout()
{
    setUserFillsOutResvanaProcessForm(true);
    endEditing();
    askToSignOut();
}

void ResvanaProcess1ViewController::reloadIfAccountChanged()
{
    // Returning during a submission leaves account_ as it was, so a later call, such as the one in
    // resvanaDidFail or viewWillAppear, still finds the difference.
    if (hasSubmitted() || account_ == Account::current())
        return;
    // The new account is stored before any other step, so a nested call sees no change and
    // returns.
    const Account before = std::exchange(account_, Account::current());
    // If the token is the same, only the membership flag has changed. The fields aren't told then,
    // but the prices are still discarded and loaded again.
    if (before.authToken != account_.authToken)
        fields_.accountDidChange();
    leaveStepTwo();
    updateNavigationItems();
    // Members pay other prices, and the server refuses a reservation at the old ones.
    prices_.discard();
    offersRequest_ = HotelCall::getOffersForStay(resvana()); // for the list that adds another room
    updateTableViewFields();
    // In the first case a failed load leaves the user on the form. In the second it pops the top
    // screen.
    if (!FormPrices::reloadsOnSignInAndOut())
        return reloadPrices(FormPrices::Dialog::None);
    reloadPrices(FormPrices::Dialog::PleaseWait, [this] {
        if (UINavigationController *navigation = navigationController(*this))
            navigation->popViewController(true);
    });
}

// Step two may show the previous account's card, and so may its sheets, which use it until they close.
void ResvanaProcess1ViewController::leaveStepTwo()
{
    // Emptying nextVC_ makes the next pushStepTwo build a new screen. The local pointer keeps the
    // old one alive while its sheet is closed and it is popped.
    const auto stepTwo = std::exchange(nextVC_, nullptr);
    if (stepTwo)
        closeUnsharedSheet(*stepTwo);
    // Without a step two the pointer is null and the navigation stack stays as it is.
    if (UINavigationController *navigation = stepTwo ? navigationController(*stepTwo) : nullptr)
        navigation->popToViewController(Weak<UIViewController>(this).lock(), true);
}
