/*
 * Lists the kinds of request that a room's info offers and opens the screen for the one tapped.
 * offeredRequestTypes decides which kinds appear and in what order, the table below supplies their
 * look and tracking names, and screenFor picks the screen. The reservation, room and info travel
 * together as one context that is handed on to the selection screens.
 */
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestsForRoomViewController.h"

#include "Core/Managing/RoomActions.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeCheckInOutTimesViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestExtraBedSelectionViewController.h"

namespace {

// The event name is used twice on a tap: as the label given to push and as the name written to the
// event log.
struct RequestKind
{
    RoomRequestType type;
    QChar icon;
    TranslationTag title;
    const char *event, *analyticsAction;
};

// Needs an entry for each type that offeredRequestTypes can return. The order here has no effect
// on the list on screen.
constexpr RequestKind requestKinds[] = {
    {RoomRequestType::CheckInOutTimes, IconGlyph::clockAtFour, "pb_ios_check_in_header"_tag,
     "special_request_change_checkin_checkout_times_clicked", "tap on change checkin in out time"},
    {RoomRequestType::MealPlan, IconGlyph::cutlery, "pb_request_a_meal"_tag, "special_request_meal_plan_clicked",
     "tap on meal plan special request"},
    {RoomRequestType::ExtraBed, IconGlyph::extraBed, "pb_request_extra_bed"_tag, "special_request_extra_bed_clicked",
     "tap on extra bed special request"},
    {RoomRequestType::BedSize, IconGlyph::doubleBed, "ios_pb_special_request_bed_size_request"_tag,
     "special_request_bed_size_clicked", "tap on bed size special request"},
    {RoomRequestType::Parking, IconGlyph::parking, "ios_pb_special_request_parking"_tag,
     "special_request_parking_clicked", "tap on parking special request"},
};

} // namespace

// The context is built from manager_, as the parameter has been moved from by then; manager_ must
// therefore be declared before context_ in the class. isAddOn keeps its default of false.
RZSpecialRequestsForRoomViewController::RZSpecialRequestsForRoomViewController(
    std::shared_ptr<RZRemoteResvanaManager> manager, std::shared_ptr<const RZRoomReservation> room,
    RZSpecialRequestsInfo info, ReservationChangeInfo changeInfo)
    : ReservationChangeScreen("ios_pb_personalise_header"_tag, "Special requests automation"),
      manager_(std::move(manager)), context_{manager_->resvana(), std::move(room), std::move(info)},
      changeInfo_(std::move(changeInfo))
{
}

void RZSpecialRequestsForRoomViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("pb_select_from_spl_requests_desc"_tag);
}

void RZSpecialRequestsForRoomViewController::viewWillAppear(bool animated)
{
    ReservationChangeScreen::viewWillAppear(animated);
    EventLog::skrell("special_request_automation_displayed");
}

std::vector<ReservationChangeScreen::Section> RZSpecialRequestsForRoomViewController::makeSections()
{
    const QString guest = guestNameForRoomReservation(*context_.room, *context_.resvana);
    Section section{std::make_shared<RZRoomSectionCell>(context_.room->name, guest), {}};
    for (const RoomRequestType type : offeredRequestTypes(context_.info)) {
        // The result of the search is dereferenced unchecked, so a type missing from the table
        // would read past its end.
        const RequestKind &kind = *std::ranges::find(requestKinds, type, &RequestKind::type);
        // Capturing the entry by reference is fine for a handler that runs later, because the
        // table has static lifetime.
        const auto open = [this, &kind] {
            push(screenFor(kind.type), kind.event);
            EventLog::skrell(kind.event);
            GoogleAnalyticsHelper::trackEvent(kind.analyticsAction, "Special request automation");
        };
        section.rows.push_back({disclosureCell(translatedStringForTag(kind.title), kind.icon), open});
    }
    return {section};
}

// Builds a new screen on each tap. The selection screens copy the context, so choices left unsent
// are gone when the same kind is opened again.
std::shared_ptr<UIViewController> RZSpecialRequestsForRoomViewController::screenFor(RoomRequestType type) const
{
    if (type == RoomRequestType::CheckInOutTimes)
        return std::make_shared<RZChangeCheckInOutTimesViewController>(manager_, context_.room->remoteId, changeInfo_);
    // A bed for a child needs an age, which the general selection screen doesn't ask for.
    if (type == RoomRequestType::ExtraBed)
        return std::make_shared<RZSpecialRequestExtraBedSelectionViewController>(context_);
    return std::make_shared<RZSpecialRequestSelectionViewController>(type, context_);
}
