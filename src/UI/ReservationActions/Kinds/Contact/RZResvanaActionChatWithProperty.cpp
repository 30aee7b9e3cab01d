/*
 * Opens the message thread of a reservation after recording where the chat was started. The
 * presenting screen affects the tracking alone; the route is the same either way.
 */
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionChatWithProperty.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

RZResvanaActionChatWithProperty::RZResvanaActionChatWithProperty(std::shared_ptr<RZCompletedResvana> resvana,
                                                                 Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_p2g_entrypoint_resvana_msg_cta");
    iconString = IconGlyph::speechBubble;
    iconColor = resvanaGrayColor();
}

void RZResvanaActionChatWithProperty::handle()
{
    trackEventWithName("Chat with property");
    // The cast gives null for another kind of screen and also when there is no presenter, so both
    // are recorded as "Destination OS" below.
    const bool isOnReservationPage = dynamic_cast<ReservationPageScreen *>(presentingViewController()) != nullptr;
    if (isOnReservationPage)
        trackCustomGoal(1, "ios_p2g_show_new_message_on_entrypoints");
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging",
                                      isOnReservationPage ? "Resvana List" : "Destination OS");
    // The thread is found by the reservation's ID; the reservation itself isn't passed on.
    openRoute(MessageThreadRoute{resvana()->resvana_id});
}
