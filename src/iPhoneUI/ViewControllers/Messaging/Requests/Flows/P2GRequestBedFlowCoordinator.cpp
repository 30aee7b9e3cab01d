/*
 * Leads a guest through choosing a room and then an option for it, and passes the choice to the
 * finish handler. The shared coordinator holds the order of the steps, and the room step is
 * skipped when there is a single room. The two flows built on it supply the texts, the rooms, the
 * argument's name and the options of a room. The step handlers refer to elements of rooms_, so
 * that list must not change while the flow runs.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestBedFlowCoordinator.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/OptionTexts.h"

P2GRequestBedFlowCoordinator::P2GRequestBedFlowCoordinator(Question question, Rooms rooms,
                                                           std::shared_ptr<UINavigationController> navigationController,
                                                           P2GRequestFlowHandlers handlers)
    : P2GRequestFlowCoordinator(std::move(navigationController), std::move(handlers)), question_(std::move(question)),
      rooms_(std::move(rooms))
{
}

// An empty list of rooms shows nothing and calls no handler.
void P2GRequestBedFlowCoordinator::start(bool animated)
{
    if (rooms_.size() > 1)
        showRoomPicker(animated);
    else if (!rooms_.empty())
        showOptionPicker(rooms_.front(), animated);
}

void P2GRequestBedFlowCoordinator::showRoomPicker(bool animated)
{
    QStringList names;
    for (const P2GRoomReservationInfo &room : rooms_)
        names << room.localizedName;
    const auto pick = [this](int index) {
        // The names were collected in the order of rooms_, so the picked index fits it directly.
        const P2GRoomReservationInfo &room = rooms_[size_t(index)];
        // Remembered because the callback given to shouldChooseRoom may run later. The option step
        // follows only if this picker is still on top by then; otherwise it would be pushed over
        // whatever the user has moved on to. The weak reference doesn't keep a closed picker
        // alive.
        const Weak<UIViewController> picker = navigationController_->topViewController();
        handlers_.shouldChooseRoom(room, guarded(this, [this, &room, picker] {
                                       if (picker && navigationController_->topViewController().get() == picker.get())
                                           showOptionPicker(room, true);
                                   }));
    };
    showStep({.headerTitle = question_.roomTitle,
              .buttonTitle = translatedStringForTag("ios_p2g_continue_button"),
              .optionsList = names,
              .stepText = translatedStringForTag("ios_p2g_dsktp_ui_1of2")},
             pick, handlers_.cancel, animated);
}

void P2GRequestBedFlowCoordinator::showOptionPicker(const P2GRoomReservationInfo &room, bool animated)
{
    const bool isSecondStep = rooms_.size() > 1;
    const std::vector<P2GRequestOption> options = optionsOf(room);
    // The options are captured by value, since the local list is gone by the time of the pick. The
    // texts are made from the same list, so index 1 stands for the second text and the second
    // identifier alike.
    const auto pick = [this, &room, options](int index) {
        // The answer has a single entry, for example configuration_id with the identifier of the
        // chosen option, and goes out with the room it is for.
        handlers_.finish({{question_.argument, options[size_t(index)].identifier}}, room.identifier);
    };
    // Going back leads to the room picker. With a single room there is no such step, so the cancel
    // handler is used instead.
    const auto goBack = [this] { navigationController_->popViewController(true); };
    showStep({.headerTitle = question_.optionTitle,
              .buttonTitle = translatedStringForTag("p2g_ios_ui_send_button"),
              .optionsList = descriptionsOf(options),
              .stepText = isSecondStep ? translatedStringForTag("ios_p2g_dsktp_ui_2of2") : QString(),
              .extraInfoText = question_.extraInfoText},
             pick, isSecondStep ? goBack : handlers_.cancel, animated);
}

// The rooms come from roomsWithBedConfigurationOptionsAvailable, and optionsOf relies on each of
// them having bedConfigurationOptions.
P2GRequestBedConfigurationFlowCoordinator::P2GRequestBedConfigurationFlowCoordinator(
    const P2GReservationRequestsInfo &info, std::shared_ptr<UINavigationController> navigationController,
    P2GRequestFlowHandlers handlers)
    : P2GRequestBedFlowCoordinator({.roomTitle = translatedStringForTag("ios_p2g_bedconfig_step1"),
                                    .optionTitle = translatedStringForTag("ios_p2g_bedconfig_step2"),
                                    .argument = "configuration_id"},
                                   info.roomsWithBedConfigurationOptionsAvailable(), std::move(navigationController),
                                   std::move(handlers))
{
}

std::vector<P2GRequestOption>
P2GRequestBedConfigurationFlowCoordinator::optionsOf(const P2GRoomReservationInfo &room) const
{
    std::vector<P2GRequestOption> options = room.bedConfigurationOptions->options;
    // Sorts a copy, so the room's own list keeps its order. Options with equal identifiers stay in
    // the order they came in.
    std::ranges::stable_sort(options, {}, &P2GRequestOption::identifier);
    return options;
}

// This flow also sets a disclaimer, which appears in the option step and not in the room step.
P2GRequestExtraBedFlowCoordinator::P2GRequestExtraBedFlowCoordinator(
    const P2GReservationRequestsInfo &info, std::shared_ptr<UINavigationController> navigationController,
    P2GRequestFlowHandlers handlers)
    : P2GRequestBedFlowCoordinator({.roomTitle = translatedStringForTag("ios_p2g_extrabed_step1"),
                                    .optionTitle = translatedStringForTag("ios_p2g_extrabed_step2"),
                                    .extraInfoText = translatedStringForTag("ios_p2g_extrabed_disclaimer"),
                                    .argument = "option_id"},
                                   info.roomsWithExtraBedAvailable(), std::move(navigationController),
                                   std::move(handlers))
{
}

// Unlike the bed configurations, these options keep the order they came in. Each room needs
// extraBedOptions, which is why the constructor takes only the rooms with an extra bed available.
std::vector<P2GRequestOption> P2GRequestExtraBedFlowCoordinator::optionsOf(const P2GRoomReservationInfo &room) const
{
    return room.extraBedOptions->options;
}
