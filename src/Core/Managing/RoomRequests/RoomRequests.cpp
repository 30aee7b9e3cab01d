/*
 * Asks which requests a room allows and sends the ones that the traveller makes. Both go through
 * clientFor(), which binds the room's credentials and picks a transport by experiment. For a
 * request, formOf() first builds the arguments and tracking texts; sendRoomRequest() logs them
 * once and then hands sendChange() an attempt that can be repeated under a given change id. The
 * two experiment functions at the end decide which requests are offered here and which on the
 * manage screen.
 */
#include "Core/Managing/RoomRequests/RoomRequests.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/Requests/ReservationChanges/RZKSpecialChangeRequest2RequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

namespace {

struct RoomRequestForm
{
    // Logged as they are and sent with a change id added to a copy.
    QVariantMap arguments;
    const char *event, *action;
    QString label;
};

// All three meals are always sent, as 1 or 0. Breakfast and dinner chosen gives the label
// "breakfast=1|lunch=0|dinner=1"; an option with another name is ignored.
RoomRequestForm mealPlanForm(const RequestOptions &chosen)
{
    QVariantMap arguments{{"request_type", "extra_meal"}};
    QStringList label;
    // The options are named by the server, so their names must not become argument names.
    for (const QString meal : {"breakfast", "lunch", "dinner"}) {
        const int isChosen = std::ranges::count(chosen, meal, &RZSpecialRequestOption::name) > 0;
        arguments.insert(meal, isChosen);
        label << meal + '=' + QString::number(isChosen);
    }
    return {arguments, "special_request_meal_plan_submitted", "submit meal plan special request", label.join('|')};
}

RoomRequestForm formOf(const RoomRequest &request)
{
    // At least one option must be selected, whatever the type, as front() of an empty vector is
    // undefined.
    const RZSpecialRequestOption &first = request.selectedOptions.front();
    switch (request.type) {
    case RoomRequestType::ExtraBed: {
        const bool isForAdult = first.requestSubtype == RZSpecialRequestOption::Subtype::AdultBed;
        // For a child the age comes from additionalInfo, so the caller has to fill that in before
        // sending.
        const QString age = isForAdult ? "adult" : first.additionalInfo;
        return {{{"request_type", "extra_bed"}, {"extrabed_age", age}},
                "special_request_extra_bed_submitted",
                "submit extra bed special request",
                "age=" + age};
    }
    case RoomRequestType::BedSize:
        return {{{"request_type", "bed_size"}, {"bed", first.name}},
                "special_request_bed_size_submitted",
                "submit bed size special request",
                "bed=" + first.name};
    case RoomRequestType::Parking:
        return {{{"request_type", "extra_parking"}, {"parking_places", first.name}},
                "special_request_parking_submitted",
                "submit parking special request",
                "places=" + first.name};
    default: return mealPlanForm(request.selectedOptions);
    }
}

using RoomClient = std::function<RequestHandle(const QVariantMap &arguments, RPCManager::Either completion)>;

// The returned client owns copies of the ids and the pincode, so it may outlive the room and the
// reservation.
RoomClient clientFor(const RZRoomReservation &room, const RZCompletedResvana &resvana,
                     std::string_view clientExperiment)
{
    const RZKSpecialChangeRequest2RequestConfig empty(resvana.resvana_id.toULongLong(), resvana.resvana_pincode,
                                                      room.remoteId.toULongLong());
    // Looked up once per client, so repeated attempts use the same transport.
    const bool usesBackend = trackVariant(clientExperiment) != 0;
    return [=](const QVariantMap &arguments, RPCManager::Either completion) {
        // Each call fills its own copy, so the arguments of one attempt don't carry over to the
        // next.
        auto request = empty;
        request.setParameters(arguments);
        return usesBackend ? backend().send(request, std::move(completion))
                           : RPCManager::sendRequest(request, std::move(completion));
    };
}

} // namespace

RequestHandle fetchSpecialRequestAvailability(const RZRoomReservation &room, const RZCompletedResvana &resvana,
                                              std::function<void(const RZSpecialRequestsInfo &)> completion)
{
    const auto parse = [completion = std::move(completion)](const QVariant &response, const Error &error) {
        // The completion isn't called at all in this case, so a caller can't count on it to end a
        // waiting state. A map that reports failure does reach it, with success false.
        if (error || response.typeId() != QMetaType::QVariantMap)
            return;
        RZSpecialRequestsInfo info(dictionaryForKey(response.toMap(), "data"));
        info.success = !errorUnlessSuccess(response, error);
        completion(info);
    };
    // Sent without arguments, the call names no request type and only asks.
    return clientFor(room, resvana, "modern_manage_resvana_special_change_request_2")({}, parse);
}

RequestHandle sendRoomRequest(const RoomRequest &request, const RZRoomReservation &room,
                              const RZCompletedResvana &resvana, std::string_view clientExperiment,
                              std::function<void(const Error &)> completion)
{
    const RoomRequestForm form = formOf(request);
    EventLog::skrell(form.event, form.arguments);
    GoogleAnalyticsHelper::trackEvent(form.action, "Special request automation", form.label);
    // The type is copied because the answer arrives after the caller's request may be gone.
    const auto finish = [type = request.type, completion = std::move(completion)](const QVariant &response,
                                                                                  const Error &error) {
        const Error failure = errorUnlessSuccess(response, error);
        // The goal counts only meal plans that the server accepted, not every submission.
        if (!failure && type == RoomRequestType::MealPlan)
            trackCustomGoal(2, tagForDevice("pb_meal_as_addon"));
        completion(failure);
    };
    const auto client = clientFor(room, resvana, clientExperiment);
    // May run more than once for one request, so it captures everything by value and leaves the
    // logging above outside.
    const ChangeAttempt attempt = [=](const QString &id, const AnsweredChange &answered) {
        QVariantMap arguments = form.arguments;
        arguments.insert("change_id", id);
        return client(arguments, [=](const QVariant &response, const Error &error) {
            // The result is passed on as a callback instead of being delivered here, so that
            // sendChange() can look at the error first.
            answered(error, [=] { finish(response, error); });
        });
    };
    const QString name = QString("%1 for room %2 %3").arg(form.action, room.remoteId, request.visit);
    // A bed size is named without its choice, so "bed=double" and then "bed=twin" are one change
    // with new contents. For the other types the label is part of the name, so "places=1" and
    // "places=2" are different changes.
    if (request.type == RoomRequestType::BedSize)
        return sendChange({.name = name, .contents = form.label}, attempt);
    // A meal plan that is sent twice is paid for twice.
    return sendChange({.name = name + ' ' + form.label}, attempt);
}

// Complements actionsForRoom(): it reads the same two experiments, so times and meal plans that
// have their own action there are left out here.
std::vector<RoomRequestType> offeredRequestTypes(const RZSpecialRequestsInfo &info)
{
    std::vector<RoomRequestType> types;
    if (!areTimesOnManageScreen())
        types.push_back(RoomRequestType::CheckInOutTimes);
    // The meal check comes first, so the experiment is looked up only for rooms that have a priced
    // meal.
    if (info.hasMealplanOption && !isMealPlanAnAddOn())
        types.push_back(RoomRequestType::MealPlan);
    if (info.hasExtraBedCapacity)
        types.push_back(RoomRequestType::ExtraBed);
    if (info.bedSizeChangePossible)
        types.push_back(RoomRequestType::BedSize);
    if (info.parkingAvailable)
        types.push_back(RoomRequestType::Parking);
    return types;
}

// Variant 0 keeps meals among the special requests, and any other makes them a separate action.
// The tag is the one whose goal sendRoomRequest() counts, so the two must stay the same.
bool isMealPlanAnAddOn()
{
    return trackVariant(tagForDevice("pb_meal_as_addon")) != 0;
}

// Any variant but 0 moves the check-in and check-out times to the manage screen.
bool areTimesOnManageScreen()
{
    return trackVariant("rhpb_ios_cico_button_on_manage_resvana") != 0;
}
