/*
 * Asks for a number of parking spaces in a single step, with one row for each quantity in a
 * limited range. The picked row is converted back into a quantity and goes to the finish handler
 * without a room.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestParkingFlowCoordinator.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"

// The server's range isn't trusted: each quantity becomes a row.
static constexpr int mostSpaces = 100;

// A range of -3 to 500 becomes 0 to 100, and one of 150 to 200 becomes 100 to 100.
P2GRequestParkingFlowCoordinator::P2GRequestParkingFlowCoordinator(
    const P2GParkingRequestOptions &options, std::shared_ptr<UINavigationController> navigationController,
    P2GRequestFlowHandlers handlers)
    : P2GRequestFlowCoordinator(std::move(navigationController), std::move(handlers)),
      minimumQuantity_(std::clamp(options.minimumQuantity, 0, mostSpaces)),
      maximumQuantity_(std::min(options.maximumQuantity, mostSpaces))
{
}

void P2GRequestParkingFlowCoordinator::start(bool animated)
{
    QStringList quantities;
    // Both ends are included. A maximum below the minimum gives no rows.
    for (int quantity = minimumQuantity_; quantity <= maximumQuantity_; ++quantity)
        quantities << QString::number(quantity);
    // Row 0 stands for the minimum: with a minimum of 2, row 3 means 5 spaces.
    const auto pick = [this](int index) { handlers_.finish({{"quantity", minimumQuantity_ + index}}, {}); };
    showStep({.headerTitle = translatedStringForTag("ios_p2g_parking_step1"),
              .buttonTitle = translatedStringForTag("p2g_ios_ui_send_button"),
              .optionsList = quantities},
             pick, handlers_.cancel, animated);
}
