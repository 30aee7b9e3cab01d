/*
 * Builds what the manage screen lists: a section for the reservation as a whole, followed by one
 * for each room in the reservation's own order. What appears depends on state that is filled in
 * elsewhere: changeInfo_, offersCall_ and the special request info kept by remoteId. Without
 * changeInfo_ the room rows are still listed but do nothing when tapped. A tap opens another
 * screen, a message thread or a phone call, and reports itself to the event log, to Google
 * Analytics or to both.
 */
#include "Core/Localization/DisplayFormat.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelRoomViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeCheckInOutTimesViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeGuestDetailsViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Freebies/RZSpecialRequestsForLumaroViewController.h"
#include "iPhoneUI/ViewControllers/Manage/RZManageResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestsForRoomViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestsViewController.h"

// A cancelled room shows the day of its cancellation in red where other rooms show their usual
// subtitle.
static std::shared_ptr<UIView> headerForRoom(const RZRoomReservation &room, const RZCompletedResvana &resvana)
{
    if (!room.isCancelled)
        return std::make_shared<RZRoomSectionCell>(room.name, roomSubtitle(room, resvana));
    const QDateTime moment = dateFromJSONString(room.cancelDate);
    // A date that can't be parsed is shown as the raw text received, so the header still says
    // something about when.
    const QString day = moment.isValid() ? dayMonthYearText(moment) : room.cancelDate;
    const auto header =
        std::make_shared<RZRoomSectionCell>(room.name, translatedStringForTag("pb_ios_room_cancelled_date", day));
    header->subTitleLabel().setTextColor(resvanaRedColor());
    return header;
}

// Reads the reservation from the manager on each call, so rebuilding the rows picks up whatever
// the manager holds by then.
std::vector<ReservationChangeScreen::Section> RZManageResvanaViewController::makeSections()
{
    std::vector<Section> sections{reservationSection()};
    for (const Room &room : manager_->resvana()->roomReservations)
        sections.push_back(roomSection(room));
    return sections;
}

// The first section has no header. Its rows concern the whole stay, and which of them appear is
// decided anew on each call.
ReservationChangeScreen::Section RZManageResvanaViewController::reservationSection()
{
    Section section;
    // Wraps the given action so that each row of this section runs its own action first and then
    // sends the same two events. A row added here through addRow gets these events as well, on top
    // of those it sends itself.
    const auto addRow = [&](TranslationTagArgument title, QChar icon, std::function<void()> action) {
        const auto tracked = [action = std::move(action)] {
            action();
            EventLog::skrell("free_form_request_page_opened");
            GoogleAnalyticsHelper::trackEvent("Free form request page opened", "Self Service");
        };
        section.rows.push_back({disclosureCell(translatedStringForTag(title), icon), tracked});
    };

    // Exactly one of the two contact rows is shown: the message thread where messaging is offered,
    // otherwise the special request form.
    if (shouldShowMessagingEntryPoint(*manager_->resvana())) {
        addRow("ios_p2g_entrypoint_resvana_msg_cta", IconGlyph::message, [this] {
            open(*this, MessageThreadRoute{manager_->resvana()->resvana_id});
            GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Manage Resvana Screen");
        });
    } else {
        addRow("ios_pb_ask_question", IconGlyph::bell, [this] {
            openTracked(std::make_shared<RZSpecialRequestsViewController>(manager_),
                        "native_manage_resvana_view_special_request", "tap on special request");
        });
    }
    // Absent until changeInfo_ is set, and also when the reservation lists no such requests.
    if (changeInfo_ && !manager_->resvana()->lumaroSpecialRequests.empty()) {
        addRow("pb_lumaro_freebie_requests_dialog_title", IconGlyph::bell, [this] {
            push(std::make_shared<RZSpecialRequestsForLumaroViewController>(manager_), "tap on lumaro request");
            GoogleAnalyticsHelper::trackEvent("tap on lumaro request", "Manage resvana action");
        });
    }
    // The tap dereferences changeInfo_ without a check, so offersCall_ may be true only while
    // changeInfo_ holds a value.
    if (offersCall_)
        addRow("ios_pb_option_call_property", IconGlyph::phone, [this] { callPhone(changeInfo_->hotelPhoneNumber); });
    return section;
}

// Lists the actions that actionsForRoom allows for the room. A room without an entry in the map is
// passed on as a null pointer, so the choice is then made from the room and the reservation alone.
ReservationChangeScreen::Section RZManageResvanaViewController::roomSection(const Room &room)
{
    const RZCompletedResvana &resvana = *manager_->resvana();
    const auto offer = roomSpecialRequestsInfoMap_.find(room->remoteId);
    Section section{headerForRoom(*room, resvana), {}};
    for (const RoomAction action :
         actionsForRoom(*room, resvana, offer == roomSpecialRequestsInfoMap_.end() ? nullptr : &offer->second)) {
        const Row row = roomRow(action, room);
        // Keeps the row in place but gives it no action while changeInfo_ is empty, because some
        // of the screens behind these rows are built from *changeInfo_. Offering the action
        // earlier would dereference an empty optional.
        section.rows.push_back({row.cell, changeInfo_ ? row.action : nullptr});
    }
    return section;
}

// Turns one action into a cell and its tap handler. The handlers capture the room's shared pointer
// by value, so the room outlives a change of the manager's reservation for as long as its row
// exists.
ReservationChangeScreen::Row RZManageResvanaViewController::roomRow(RoomAction action, const Room &room)
{
    const auto row = [](TranslationTagArgument title, QChar icon, std::function<void()> tapped) {
        return Row{disclosureCell(translatedStringForTag(title), icon), std::move(tapped)};
    };
    switch (action) {
    case RoomAction::ChangeGuestDetails:
        return row("pb_ios_change_dates_guest_details", IconGlyph::person, [this, room] {
            openTracked(std::make_shared<RZChangeGuestDetailsViewController>(manager_, room, reportingChange()),
                        "native_manage_resvana_view_guest_details", "tap on guest details");
        });
    case RoomAction::Cancel:
        return row("cancel_room", IconGlyph::outlinedCross, [this, room] {
            openTracked(std::make_shared<RZCancelRoomViewController>(manager_, room, reportingChange()),
                        "native_manage_resvana_view_cancel_room", "tap on cancel room");
        });
    case RoomAction::CheckInOutTimes:
        return row("pb_ios_check_in_header", IconGlyph::clockAtFour, [this, room] {
            // Read at the moment of the tap, not when the row is built, so it relies on
            // roomSection having withheld the action while changeInfo_ was empty.
            openTracked(std::make_shared<RZChangeCheckInOutTimesViewController>(manager_, room->remoteId, *changeInfo_),
                        "native_manage_resvana_view_checkin_checkout_times", "tap on change checkin out time");
        });
    case RoomAction::SpecialRequests:
        return row("ios_pb_personalise_header", IconGlyph::bell, [this, room] { openRoomRequests(room); });
    // Leaves the switch for the return below it, which gives the function a result on every path.
    // With no default label, a compiler can warn when a new RoomAction isn't handled here;
    // unhandled, it would get the meal row.
    case RoomAction::AddMealPlan: break;
    }
    return row("pb_ios_special_request_add_meal_room", IconGlyph::cutlery, [this, room] { openMealPlan(room); });
}

void RZManageResvanaViewController::openRoomRequests(const Room &room)
{
    // at() throws when the room has no entry in the map, so this action may be offered only for a
    // room whose info has arrived.
    openTracked(std::make_shared<RZSpecialRequestsForRoomViewController>(
                    manager_, room, roomSpecialRequestsInfoMap_.at(room->remoteId), *changeInfo_),
                "native_manage_resvana_view_special_request_for_room", "tap on special request for room");
    EventLog::skrell("special_request_page_opened");
    GoogleAnalyticsHelper::trackEvent("Special request page opened", "Self Service");
}

// Goes straight to the meal options, without the list of request kinds in between. The final true
// marks the screen as an add-on, which makes it name the room and send its request under a
// different label.
void RZManageResvanaViewController::openMealPlan(const Room &room)
{
    constexpr const char *action = "tap on meal plan special request";
    // The context holds its own copy of the info, so a later update of the map doesn't alter the
    // options on the opened screen. As above, at() needs an entry for the room.
    const RZSpecialRequestSelectionViewController::Context context{
        manager_->resvana(), room, roomSpecialRequestsInfoMap_.at(room->remoteId), true};
    push(std::make_shared<RZSpecialRequestSelectionViewController>(RoomRequestType::MealPlan, context), action);
    EventLog::skrell("special_request_meal_plan_clicked");
    GoogleAnalyticsHelper::trackEvent(action, "Special request automation");
}
