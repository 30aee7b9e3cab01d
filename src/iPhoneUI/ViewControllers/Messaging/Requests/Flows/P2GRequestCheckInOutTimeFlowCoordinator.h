/*
 * Declares a flow of one step that serves both arrival and departure. Its constructor takes the
 * mode, the time frames and the policy texts, and start() shows them through the base class.
 */
#pragma once

#include "Core/Messaging/Entities/P2GReservationRequestsInfo.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GHotelTimePolicy.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestFlowCoordinator.h"

// Asks when the guest wants to check in or out.
class P2GRequestCheckInOutTimeFlowCoordinator : public P2GRequestFlowCoordinator
{
public:
    enum class Mode { CheckIn, CheckOut };

    P2GRequestCheckInOutTimeFlowCoordinator(Mode mode, P2GTimeFrameOptions options, P2GHotelTimePolicy policy,
                                            std::shared_ptr<UINavigationController> navigationController,
                                            P2GRequestFlowHandlers handlers);

    void start(bool animated) override;

private:
    const Mode mode_;
    // Doesn't change after construction, so a picked row still means the option that start()
    // listed there.
    const P2GTimeFrameOptions timeFrameOptions_;
    const P2GHotelTimePolicy hotelTimePolicy_;
};
