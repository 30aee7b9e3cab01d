/*
 * Builds and presents the action sheet for one reservation row. The handlers in the unnamed
 * namespace share one signature, screen and reservation, so that a single helper can wrap them as
 * alert actions. Nothing happens to the reservation here: a tap either opens a route from the
 * screen or hands the property back to it.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentReservationMenu.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Recents/ReservationGroups.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Wayfinding/ReservedPropertyLocation.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"

namespace {

using Reservation = std::shared_ptr<RZCompletedResvana>;

void showReservedHotel(RecentHotelsViewController &screen, const Reservation &resvana)
{
    // The 2 marks the property as coming from the reservations; the list of viewed properties
    // passes 1.
    screen.showSelectedHotel(*resvana->hotel, 2);
}

void showResvanaConfirmation(RecentHotelsViewController &screen, const Reservation &resvana)
{
    RZCrashlyticsWrapper::setSelector("showResvanaConfirmation", screen);
    EventLog::skrell("my_resvanas_show_resvana");
    open(screen, ConfirmationRoute{resvana});
}

void showModifyResvana(RecentHotelsViewController &screen, const Reservation &resvana)
{
    RZCrashlyticsWrapper::setSelector("showModifyResvana", screen);
    EventLog::skrell("my_resvanas_mmodify_resvana");
    open(screen, ManageReservationRoute{resvana});
}

void actionPlanRoute(RecentHotelsViewController &screen, const Reservation &resvana)
{
    openMapOfChoice(screen, resvana, {resvana->hotel, "recent_hotels"});
}

void showMessageThread(RecentHotelsViewController &screen, const Reservation &resvana)
{
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Manage Resvana Screen");
    open(screen, MessageThreadRoute{resvana->resvana_id});
}

} // namespace

// The order of the calls is the order of the entries. A reservation that allows neither changes
// nor messages gets view, confirmation, route and cancel; one that allows both gets six entries.
void showRecentReservationMenu(RecentHotelsViewController &screen, const Reservation &resvana,
                               const std::shared_ptr<UIView> &row)
{
    const auto menu = std::make_shared<UIAlertController>(QString(), QString(), UIAlertControllerStyle::ActionSheet);
    const auto add = [&](TranslationTag title, auto action) {
        // This closure runs after the function has returned, so it holds its own copy of the
        // reservation pointer. The screen is captured by reference and not kept alive, which is
        // why the closure is guarded by it.
        const auto run = guarded(&screen, [&screen, resvana, action](UIAlertAction &) { action(screen, resvana); });
        menu->addAction(
            std::make_shared<UIAlertAction>(translatedStringForTag(title), UIAlertActionStyle::Default, run));
    };
    add("view_hotel"_tag, showReservedHotel);
    add("show_confirmation"_tag, showResvanaConfirmation);
    if (shouldShowModifyOrCancel(*resvana))
        add("change_or_cancel"_tag, showModifyResvana);
    add("plan_route"_tag, actionPlanRoute);
    if (shouldShowMessagingEntryPoint(*resvana))
        add("ios_p2g_entrypoint_resvana_msg_cta"_tag, showMessageThread);
    menu->addAction(std::make_shared<UIAlertAction>(translatedStringForTag("cancel"), UIAlertActionStyle::Cancel));
    // Only a popover needs an anchor, and UIKit refuses to present an action sheet as a popover
    // without one. This must come before the presentation.
    if (auto *popover = menu->popoverPresentationController())
        popover->setSourceView(row);
    screen.presentViewController(menu, true);
}
