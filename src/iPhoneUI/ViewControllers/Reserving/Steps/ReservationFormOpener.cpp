/*
 * Opens the reservation form in steps: the prices, then the accepted cards where they are needed,
 * then the push of the first screen. One opener runs at a time, and the shared reference in
 * runningOpener() keeps it alive while its requests are under way. Each step leads to the next one
 * or to finish(), which clears that reference. The opener may be destroyed there, so its members
 * must not be used afterwards.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/ReservationFormOpener.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/PropertyPage/HotelCall.h"
#include "Core/Reserving/RZPaymentsTracking.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Navigation/Router.h"
#include "UI/Reserving/RZResvanaProcessErrorHandler.h"

#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/ResvanaProcess1ViewController.h"

static std::shared_ptr<ReservationFormOpener> &runningOpener()
{
    return singleton<std::shared_ptr<ReservationFormOpener>>();
}

// A failed call of the property's page cancels its others, also the one for the cards.
static bool lacksCardTypes(const Hotel &hotel)
{
    return shouldBookWithCCDetails(hotel) && ccTypesBookable(hotel).empty();
}

void ReservationFormOpener::open(UIViewController &from, const ReservationFormRoute &route)
{
    RZBonusManager::sharedInstance().setup();
    runningOpener() = std::make_shared<ReservationFormOpener>(from, route);
    runningOpener()->loadPrices();
}

ReservationFormOpener::ReservationFormOpener(UIViewController &from, ReservationFormRoute route)
    : from_(&from), route_(std::move(route)), prices_(route_.stay)
{
}

void ReservationFormOpener::loadPrices()
{
    prices_.load(FormPrices::Dialog::PleaseWait, guarded(this, [this](bool isLoaded) {
                     // Refused prices clear the room counts in the shared stay itself, even if the
                     // form isn't opened afterwards.
                     if (prices_.wereRefused())
                         route_.stay->clearBookedCountForAllRooms();
                     if (!isLoaded)
                         finish();
                     else if (RZPaymentsTracking::directPaymentsOnlyWithNonRefundableRoomsExperimentEnabled()
                              || lacksCardTypes(*route_.stay->hotel()))
                         loadAcceptedCards();
                     else
                         pushForm();
                 }));
}

void ReservationFormOpener::loadAcceptedCards()
{
    const auto didLoad = guarded(this, [this](const Error &error) {
        // The dialog goes first, before an error can be shown or a screen pushed. If the handler
        // returns false, the form opens.
        dialog_ = {};
        if (RZResvanaProcessErrorHandler::handleError(error))
            finish();
        else
            pushForm();
    });
    // The dialog gets finish as its callback, which releases the opener together with its handle
    // of the card request.
    dialog_ = ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"), finish);
    // Without card types, a property always looks like one without direct payments.
    const auto &hotel = route_.stay->hotel();
    const bool withDirectPayment = isDirectPaymentDetailsAvailable(*route_.stay) || lacksCardTypes(*hotel);
    cardsRequest_ = HotelCall::getCreditCardsForHotel(hotel, withDirectPayment, didLoad);
}

void ReservationFormOpener::pushForm()
{
    const auto makeForm = [this] {
        auto form = std::make_shared<ResvanaProcess1ViewController>(route_.stay);
        form->setReservationFlowTrackingContext(route_.trackingContext);
        return form;
    };
    // The starting screen is held weakly and may be gone once the requests are done, and the stay
    // may have no rooms. In both cases nothing is pushed and the timer isn't stopped.
    if (from_ && !route_.stay->roomBlocks().empty() && pushScreen(*from_.get(), makeForm)) {
        RZCrashlyticsWrapper::setSelector("showRegularBookProcess", *from_.get());
        RKKPITimer::sharedKPITimer().stopTimingKPI("timer_book_process");
    }
    finish();
}

void ReservationFormOpener::finish()
{
    runningOpener() = nullptr;
}
