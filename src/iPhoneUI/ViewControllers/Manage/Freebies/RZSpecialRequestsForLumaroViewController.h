/*
 * Declares a screen whose rows come from the reservation held by the shared manager, so it keeps
 * no request state of its own.
 */
#pragma once

#include "Core/Managing/Freebies/RZSpecialRequest.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// A member's freebies at the property: which can be requested, and what the property replied.
class RZSpecialRequestsForLumaroViewController : public ReservationChangeScreen
{
public:
    explicit RZSpecialRequestsForLumaroViewController(std::shared_ptr<RZRemoteResvanaManager> manager);

    void viewDidLoad() override;

private:
    std::vector<Section> makeSections() override;
    // An empty result means that the row can't be tapped. The shuttle gets an action even after it
    // was requested.
    std::function<void()> actionFor(const std::shared_ptr<RZSpecialRequest> &request, const QString &question);
    void askToConfirm(const std::shared_ptr<RZSpecialRequest> &request, const QString &question);
    void makeSpecialRequest(const RZSpecialRequest &request);

    const std::shared_ptr<RZRemoteResvanaManager> manager_;
};
