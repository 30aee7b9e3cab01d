/*
 * Declares a flow of one step that offers a range of quantities as a list.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestFlowCoordinator.h"

struct P2GParkingRequestOptions;

// Asks how many parking spaces the guest needs.
class P2GRequestParkingFlowCoordinator : public P2GRequestFlowCoordinator
{
public:
    P2GRequestParkingFlowCoordinator(const P2GParkingRequestOptions &options,
                                     std::shared_ptr<UINavigationController> navigationController,
                                     P2GRequestFlowHandlers handlers);

    void start(bool animated) override;

private:
    // Already limited by the constructor, so start() and its pick handler agree on the quantity of
    // each row.
    const int minimumQuantity_, maximumQuantity_;
};
