/*
 * Shows a single step in which the guest picks a time frame for arrival or departure. The mode
 * decides the title, the policy text and the key of the argument. The picked row is turned back
 * into the identifier of its time frame, which goes to the finish handler with an empty room.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestCheckInOutTimeFlowCoordinator.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/OptionTexts.h"

P2GRequestCheckInOutTimeFlowCoordinator::P2GRequestCheckInOutTimeFlowCoordinator(
    Mode mode, P2GTimeFrameOptions options, P2GHotelTimePolicy policy,
    std::shared_ptr<UINavigationController> navigationController, P2GRequestFlowHandlers handlers)
    : P2GRequestFlowCoordinator(std::move(navigationController), std::move(handlers)), mode_(mode),
      timeFrameOptions_(std::move(options)), hotelTimePolicy_(std::move(policy))
{
}

void P2GRequestCheckInOutTimeFlowCoordinator::start(bool animated)
{
    const bool isCheckin = mode_ == Mode::CheckIn;
    const auto &options = timeFrameOptions_.options;
    // The default is found by its identifier. If it belongs to the third option, row 2 is
    // selected; if it matches nothing, row 0 is.
    const auto preselected =
        std::ranges::find(options, timeFrameOptions_.defaultOptionIdentifier, &P2GTimeFrameOption::identifier);
    // Runs after start() has returned, so it copies the flag and reads the options from the
    // member.
    const auto pick = [this, isCheckin](int index) {
        handlers_.finish({{isCheckin ? "checkin" : "checkout", timeFrameOptions_.options[size_t(index)].identifier}},
                         {});
    };
    showStep(
        {.headerTitle = translatedStringForTag(isCheckin ? "ios_p2g_checkin_step1"_tag : "ios_p2g_checkout_step1"_tag),
         .buttonTitle = translatedStringForTag("p2g_ios_ui_send_button"),
         .optionsList = descriptionsOf(options),
         .selectedOptionIndex = preselected == options.end() ? 0 : int(preselected - options.begin()),
         .stepText = isCheckin ? hotelTimePolicy_.checkinText() : hotelTimePolicy_.checkoutText(),
         .isStepTextBelow = true},
        pick, handlers_.cancel, animated);
}
