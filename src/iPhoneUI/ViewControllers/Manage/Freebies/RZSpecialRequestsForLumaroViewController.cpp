/*
 * Turns the reservation's special requests into rows with a status line and, where the user can do
 * something, an action. The airport shuttle opens its own form, which fills in the shared request
 * and calls back; the other requests are confirmed in an action sheet. Both paths end in
 * makeSpecialRequest, which sends the request through the manager and rebuilds the rows when the
 * reply arrives. The rows are derived from the manager's reservation each time, so no status is
 * stored here.
 */
#include "iPhoneUI/ViewControllers/Manage/Freebies/RZSpecialRequestsForLumaroViewController.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"
#include "iPhoneUI/ViewControllers/Manage/Freebies/RZSpecialRequestsForAirportViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestSelectionViewController.h"

namespace {

struct FreebieTexts
{
    QString description = {};
    QString question = {}; // of the sheet that confirms the request
};

// Either text may stay empty. The shuttle needs no question because it is confirmed in its own
// form, and a benefit without a case here gets neither text.
FreebieTexts textsFor(LumaroBenefit benefit)
{
    switch (benefit) {
    case LumaroBenefit::EarlyCheckin:
        return {translatedStringForTag("pb_lumaro_freebie_requests_early_checkin_description"),
                translatedStringForTag("pb_lumaro_freebie_requests_early_checkin_verb")};
    case LumaroBenefit::LateCheckout:
        return {translatedStringForTag("pb_lumaro_freebie_requests_late_checkout_description"),
                translatedStringForTag("pb_lumaro_freebie_requests_late_checkout")};
    case LumaroBenefit::WelcomeDrink:
        return {translatedStringForTag("pb_lumaro_freebie_requests_welcome_drink_description")};
    case LumaroBenefit::AirportShuttle:
        return {translatedStringForTag("pb_lumaro_freebie_requests_airport_shuttle_description")};
    case LumaroBenefit::BikeRental:
        return {translatedStringForTag("pb_lumaro_freebie_requests_bike_rental"),
                translatedStringForTag("pb_lumaro_freebie_requests_bike_rental_description")};
    case LumaroBenefit::Parking: return {.question = translatedStringForTag("ios_request_free_parking")};
    default: return {};
    }
}

QString hotelReply(const RZSpecialRequest &request)
{
    switch (request.hotelResponseStatusCode) {
    case RZSpecialRequest::Confirmed: return translatedStringForTag("pb_lumaro_freebie_requests_status_confirmed");
    case RZSpecialRequest::Declined: return translatedStringForTag("pb_lumaro_freebie_requests_status_declined");
    case RZSpecialRequest::SubjectToAvailability:
        return translatedStringForTag("pb_lumaro_freebie_requests_status_subject_to_availability");
    // The property's own words are shown as they are, while the other known codes map to
    // translated texts. An unknown code gives an empty line.
    case RZSpecialRequest::OwnText: return request.hotelResponseString;
    default: return {};
    }
}

QString statusLine(const RZSpecialRequest &request, const FreebieTexts &texts)
{
    switch (request.state()) {
    // Before a request, the description appears only for a freebie that needs no action; one that
    // the user has to request gets an empty line.
    case RZSpecialRequest::State::NotRequested: return request.actionRequired ? QString() : texts.description;
    case RZSpecialRequest::State::Sent: return translatedStringForTag("pb_lumaro_freebie_requests_status_request_sent");
    // Leaves the switch, so that only an answered request reaches the property's reply below.
    case RZSpecialRequest::State::Answered: break;
    }
    return hotelReply(request);
}

} // namespace

RZSpecialRequestsForLumaroViewController::RZSpecialRequestsForLumaroViewController(
    std::shared_ptr<RZRemoteResvanaManager> manager)
    : ReservationChangeScreen("lu_splreq_title"_tag), manager_(std::move(manager))
{
}

void RZSpecialRequestsForLumaroViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation("lu_splreq_description"_tag);
}

std::vector<ReservationChangeScreen::Section> RZSpecialRequestsForLumaroViewController::makeSections()
{
    Section section;
    for (const auto &request : manager_->resvana()->lumaroSpecialRequests) {
        const RZLumaroFreebieType *type = RZLumaroFreebieTypes::freebieTypeForTypeName(request->requestType);
        // A request type without a known freebie type has no title or icon, so it gets no row.
        if (!type)
            continue;
        const FreebieTexts texts = textsFor(type->benefit);
        const auto cell = std::make_shared<RZManageResvanaChangeCell>(translatedStringForTag(type->localizationTag));
        cell->setIcon(type->iconChar, resvanaBrightBlueColor());
        cell->setSubtitle(statusLine(*request, texts));
        // An empty function marks a row that does nothing when tapped, and such a row gets no
        // disclosure indicator either.
        const auto action = actionFor(request, texts.question);
        if (action)
            cell->installDisclosureIndicator();
        section.rows.push_back({cell, action});
    }
    return {section};
}

std::function<void()>
RZSpecialRequestsForLumaroViewController::actionFor(const std::shared_ptr<RZSpecialRequest> &request,
                                                    const QString &question)
{
    // Tested before the requested flag, because the shuttle's form can also be opened after the
    // request, to read its details. The other kinds have nothing more to show then.
    if (const auto shuttle = std::dynamic_pointer_cast<RZSpecialRequestAirportShuttle>(request)) {
        return [this, shuttle] {
            // Called by the form once the details are in the shared request. Both screens hold the
            // same object, so what is sent here includes the values just entered.
            const auto send = guarded(this, [this, shuttle] { makeSpecialRequest(*shuttle); });
            push(std::make_shared<RZSpecialRequestsForAirportViewController>(shuttle, manager_->resvana()->checkin,
                                                                             send),
                 "openShuttle");
        };
    }
    // Only a request that needs an action and hasn't been made yet can be tapped. With requested
    // false and actionRequired true the row asks for confirmation; the other three combinations
    // give no action.
    if (request->requested || !request->actionRequired)
        return {};
    // Captures copies of the request pointer and the question. The question belongs to a local of
    // the loop in makeSections and is gone by the time the row is tapped.
    return [=, this] { askToConfirm(request, question); };
}

void RZSpecialRequestsForLumaroViewController::askToConfirm(const std::shared_ptr<RZSpecialRequest> &request,
                                                            const QString &question)
{
    // Any button except cancel sends the request. The captured pointer keeps the request alive
    // while the sheet is open.
    const auto clicked = [this, request](RKActionSheet &sheet, int index) {
        if (index != sheet.cancelButtonIndex())
            makeSpecialRequest(*request);
    };
    std::make_shared<RKActionSheet>(
        question, translatedStringForTag("pb_lumaro_freebie_requests_dialog_cancel_button"), QString(),
        QStringList{translatedStringForTag("pb_lumaro_freebie_requests_dialog_positive_button")},
        guarded(this, clicked))
        ->showInView(*view());
}

void RZSpecialRequestsForLumaroViewController::makeSpecialRequest(const RZSpecialRequest &request)
{
    showLoading("loading");
    manager_->makeLumaroSpecialRequest(request, guarded(this, [this](const Error &error) {
                                           // Comes first so that the loading indicator is gone on
                                           // success and on failure, and before an alert appears.
                                           // The rows are rebuilt in both cases.
                                           hideLoading();
                                           if (error)
                                               showSpecialRequestErrorAlert(error);
                                           reloadRows();
                                       }));
}
