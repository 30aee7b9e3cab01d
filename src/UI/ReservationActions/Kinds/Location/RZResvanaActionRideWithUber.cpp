/*
 * Offers a ride to the hotel through the Uber app, under an experiment that decides who sees it.
 * Stages are recorded both when the action is considered and when it is used, so merely asking
 * whether it is offered has side effects.
 */
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionRideWithUber.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rides/RZUberManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/Bundle.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZResvanaActionRideWithUber::RZResvanaActionRideWithUber(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_myres_uber");
    iconColor = resvanaGrayColor01();
    icon = UIImage::named("uber").shaded(Qt::white);
    enabled = this->resvana()->canRideWithUber;
}

bool RZResvanaActionRideWithUber::isOfferedFor(const RZCompletedResvana &)
{
    const bool isInstalled = RZUberManager::uberAppInstalled();
    // Stage 3 counts each time the offer is considered, then 4 means the app is installed and 5
    // that it isn't. Stages 1 and 2 make the same distinction at the tap.
    trackStage(3, uberRideExperiment);
    trackStage(isInstalled ? 4 : 5, uberRideExperiment);
    const int variant = trackVariant(uberRideExperiment);
    // Variant 1 shows the action only with the app installed, higher variants show it regardless,
    // and variant 0 hides it.
    return variant > 1 || (variant == 1 && isInstalled);
}

void RZResvanaActionRideWithUber::handle()
{
    trackEventWithName("Uber");
    if (const std::shared_ptr<Hotel> &hotel = resvana()->hotel) {
        RideParameters parameters = rideParametersTo(*hotel);
        parameters["client_id"] = Bundle::main()->info().value("UberActionsClientIdentifier").toString();
        RZUberManager::handOff(parameters);
    }
    trackCustomGoal(3, uberRideExperiment);
    trackStage(RZUberManager::uberAppInstalled() ? 1 : 2, uberRideExperiment);
}
