/*
 * Lets the user choose among the options of one request type and sends the choice. The constructor
 * picks the texts and options for the type and drops what isn't available; from then on
 * requestOptions_ is the shared state. Rows refer directly to its elements, a tap changes their
 * isSelected, and setSelected then rebuilds the rows and updates the main button. Submitting sends
 * copies of the selected options and ends in either the confirmation screen or an alert.
 */
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestSelectionViewController.h"

#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestConfirmationViewController.h"

namespace {

// What differs between the request types. The titles are kept as tags, whereas the description is
// already translated text.
struct RequestPage
{
    TranslationTag title;
    QString description;
    TranslationTag submitTitle;
    RequestOptions options;
};

QString parkingDescription(const RZSpecialRequestsInfo &info)
{
    return translatedStringForTag("ios_pb_special_request_parking_spaces_amount") + "\n\n"
        + (info.parkingIsFree ? translatedStringForTag("ios_hp_prop_highlights_parking")
                              : translatedStringForTag("ios_pb_special_request_parking_additional_charges_may_apply"));
}

// Cheap enough in code to be asked again for each text; only the constructor uses the options it
// returns.
RequestPage pageFor(RoomRequestType type, const RZSpecialRequestsInfo &info)
{
    switch (type) {
    case RoomRequestType::ExtraBed:
        return {"pb_request_extra_bed"_tag, translatedStringForTag("ios_pb_desc_request_extrabed"),
                "ios_pb_submit_request_extrabed"_tag, info.extraBedOptions()};
    case RoomRequestType::BedSize:
        return {"ios_pb_special_request_bed_size_request"_tag,
                translatedStringForTag("ios_pb_special_request_bed_size_request"), "pb_submit_request_mealplan"_tag,
                info.bedSizeOptions()};
    case RoomRequestType::Parking:
        return {"ios_pb_special_request_parking"_tag, parkingDescription(info), "ios_pb_special_request_parking"_tag,
                info.parkingOptions()};
    // Serves meal plans. Check-in and check-out times would end up here too, so they have to be
    // opened with their own screen instead.
    default:
        return {"pb_select_mealplan"_tag, translatedStringForTag("pb_desc_request_mealplan"),
                "pb_submit_request_mealplan"_tag, info.mealplanOptions()};
    }
}

} // namespace

RZSpecialRequestSelectionViewController::RZSpecialRequestSelectionViewController(RoomRequestType requestType,
                                                                                 Context context)
    : ReservationChangeScreen({}), requestType_(requestType), context_(std::move(context))
{
    // Uses the members, because the context parameter has already been moved from.
    RequestPage page = pageFor(requestType_, context_.info);
    showTranslation(*this, page.title);
    requestOptions_ = std::move(page.options);
    // Done once, before any row exists. The rows and the age picker hold references to the
    // remaining elements, so the vector must not grow, shrink or be replaced afterwards.
    std::erase_if(requestOptions_, std::not_fn(&RZSpecialRequestOption::isAvailable));
}

void RZSpecialRequestSelectionViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    // Passed as a function because the description is finished text: calling it again translates
    // it again.
    setExplanation([this] { return Explanation{pageFor(requestType_, context_.info).description}; });
    showMainButton(pageFor(requestType_, context_.info).submitTitle, [this] { submitRequest(); });
    // Nothing has been chosen yet; setSelected turns the button on once an option is selected.
    mainButton().setEnabled(false);
}

void RZSpecialRequestSelectionViewController::viewWillAppear(bool animated)
{
    ReservationChangeScreen::viewWillAppear(animated);
    if (requestType_ == RoomRequestType::ExtraBed) {
        GoogleAnalyticsHelper::trackScreen("Special requests automation extra bed");
        EventLog::skrell("special_request_extra_bed_displayed");
    } else if (requestType_ == RoomRequestType::MealPlan) {
        GoogleAnalyticsHelper::trackScreen("Special requests automation meal plan");
        EventLog::skrell("special_request_meal_plan_displayed");
        trackCustomGoal(1, tagForDevice("pb_meal_as_addon"));
    }
}

// Only an add-on names the room in a header. Otherwise the header is null.
std::vector<ReservationChangeScreen::Section> RZSpecialRequestSelectionViewController::makeSections()
{
    Section section{context_.isAddOn ? std::make_shared<RZRoomSectionCell>(context_.room->name) : nullptr, {}};
    for (RZSpecialRequestOption &option : requestOptions_)
        section.rows.push_back(rowFor(option));
    return {section};
}

ReservationChangeScreen::Row RZSpecialRequestSelectionViewController::rowFor(RZSpecialRequestOption &option)
{
    // An included option says so in words, except on an add-on screen, where its additionalInfo is
    // shown instead.
    const bool saysIncluded = option.isIncluded && !context_.isAddOn;
    const auto cell = std::make_shared<RZManageResvanaChangeCell>(
        option.title(), saysIncluded ? translatedStringForTag("request_included") : option.additionalInfo);
    if (requestType_ == RoomRequestType::Parking)
        cell->setIcon(IconGlyph::parking, resvanaNavyBlueColor());
    else if (requestType_ == RoomRequestType::BedSize)
        cell->setIcon(option.name == u"double" ? IconGlyph::doubleBed : IconGlyph::twinBeds, resvanaNavyBlueColor());
    // Without an action the row can't be tapped, so an included option can't be selected here or
    // become part of the request.
    if (option.isIncluded)
        return {cell};
    if (option.isSelected) {
        cell->setAccessoryType(UITableViewCellAccessoryType::Checkmark);
        cell->setColor(resvanaGreenColor());
    }
    return {cell, [this, &option] { didTapOption(option); }};
}

void RZSpecialRequestSelectionViewController::didTapOption(RZSpecialRequestOption &option)
{
    setSelected(option, !option.isSelected);
}

// Meal plans can be combined, while the other types allow one choice at a time. With "double"
// selected, tapping another bed clears both and then selects the new one. Tapping "double" again
// passes false, worked out before the loop runs, so nothing stays selected and the button is
// disabled.
void RZSpecialRequestSelectionViewController::setSelected(RZSpecialRequestOption &option, bool isSelected)
{
    if (requestType_ != RoomRequestType::MealPlan) {
        for (RZSpecialRequestOption &other : requestOptions_)
            other.isSelected = false;
    }
    option.isSelected = isSelected;
    reloadRows();
    mainButton().setEnabled(!currentSelectedOptions().empty());
    EventLog::skrell("special_request_option_clicked", {{"option", option.name}});
    GoogleAnalyticsHelper::trackEvent("tap on special request option", "Special request automation", option.name);
}

RequestOptions RZSpecialRequestSelectionViewController::currentSelectedOptions() const
{
    RequestOptions selected;
    std::ranges::copy_if(requestOptions_, std::back_inserter(selected), &RZSpecialRequestOption::isSelected);
    return selected;
}

// The loading indicator is removed before either outcome is shown. After an error the screen stays
// open with its selection, so the user can submit again.
void RZSpecialRequestSelectionViewController::submitRequest()
{
    showLoading("loading");
    const auto finish = [this](const Error &error) {
        hideLoading();
        if (error)
            return showSpecialRequestErrorAlert(error);
        // OK on the confirmation screen calls leave() on this screen, not on the confirmation
        // itself.
        push(std::make_shared<RZSpecialRequestConfirmationViewController>(guarded(this, [this] { leave(); })),
             "presentSpecialRequestConfirmationViewController");
    };
    // visit_ is created once per screen, so a repeated attempt carries the same ID as the first.
    // The label tells apart requests that come from the manage screen and those from the room's
    // request list.
    request_ = sendRoomRequest(
        {requestType_, currentSelectedOptions(), visit_}, *context_.room, *context_.resvana,
        context_.isAddOn ? "modern_mbvc_special_change_request_2" : "modern_src_special_change_request_2", finish);
}

// Shows the general failure text only if showUnconfirmedRequestAlert returns false, so the user
// gets one alert and not two.
void showSpecialRequestErrorAlert(const Error &error)
{
    // The property may have the request, and a meal costs money.
    if (!showUnconfirmedRequestAlert(error))
        showMessage(translatedStringForTag("pb_sreq_error_description"), translatedStringForTag("pb_sreq_error_title"));
}
