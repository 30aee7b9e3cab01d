/*
 * Takes a stay from selected rooms to a reservation screen. confirmSelection() checks the rooms
 * and runs the caller's next step, at once or after a warning. confirmActionBook() then tries the
 * instant reservation and falls back to showRegularBookProcess(), which records the start of
 * booking and opens the form. The stay and its tracking context are shared with the screens that
 * are opened.
 */
#include "UI/Rooms/ReservationHandOff.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static void showOccupancyWarning(int adults, const std::function<void()> &proceed)
{
    // The callback holds its own copy of `proceed`, because the user answers after this function
    // has returned.
    showMessage(localizedGuestsPerRoomWarning3(adults), translatedStringForTag("info_view_title"),
                translatedStringForTag("cancel"), {translatedStringForTag("OK")}, [proceed](int button) {
                    // Button 1 is OK, the first after cancel. Any other answer leaves the
                    // selection as it is.
                    if (button == 1)
                        proceed();
                });
}

// False means only that `proceed` hasn't run yet: after the warning about beds, the user can still
// start it. A caller shouldn't run the next step itself in either case.
bool confirmSelection(const Resvana &stay, const std::function<void()> &proceed)
{
    switch (selectionProblem(stay)) {
    case SelectionProblem::None: proceed(); return true;
    case SelectionProblem::TooFewBeds: showOccupancyWarning(stay.adultsCount(), proceed); break;
    case SelectionProblem::NoRooms:
        showMessage(translatedStringForTag("no_room_selected_title"),
                    translatedStringForTag("no_room_selected_title_shorter"));
        break;
    }
    return false;
}

// `closed` runs when the alert is dismissed, so it is not called if no room was lost.
void showLostRooms(Resvana &stay, const std::function<void()> &closed)
{
    if (stay.takeLostRooms())
        showMessage(translatedStringForTag("no_longer_available_message"),
                    translatedStringForTag("no_longer_available_heading"), translatedStringForTag("OK"), {},
                    [closed](int) { closed(); });
}

void confirmActionBook(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                       const std::shared_ptr<RZReservationFlowTrackingContext> &tracking,
                       RZReservationFlowTrackingContext::Origin origin)
{
    // Captures the shared pointers by value, as the route may call this later. The form then opens
    // from the controller passed in, not from the original one.
    const auto openForm = [=](UIViewController &top) { showRegularBookProcess(top, stay, tracking, origin); };
    // False from open() means that the instant reservation wasn't opened, so the form is opened
    // here instead.
    if (!open(from, InstantReservationRoute{stay, tracking, openForm}))
        openForm(from);
}

void showRegularBookProcess(UIViewController &from, const std::shared_ptr<Resvana> &stay,
                            const std::shared_ptr<RZReservationFlowTrackingContext> &tracking,
                            RZReservationFlowTrackingContext::Origin origin)
{
    RKKPITimer::sharedKPITimer().startTimingKPI("timer_book_process");
    // Set before the form opens, since the form's route carries the same tracking context.
    tracking->setReservedFrom(origin);
    RZIADSegmentsManager::addClientToSegment("2187ed");
    trackBusinessFunnelStep("bbse_aa_book_process", *stay->searchOptions());
    RZCrashlyticsWrapper::setSelector("showRegularBookProcess", from);
    open(from, ReservationFormRoute{stay, tracking});
}
