#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"

// Makes the actions of one reservation for one screen. Each call returns a new action, or null if it isn't offered for
// the reservation or there is no reservation. Each list decides which actions it shows, and in which order.
class RZResvanaActionsFactory
{
public:
    using Action = std::shared_ptr<RZResvanaAction>;

    RZResvanaActionsFactory(std::shared_ptr<RZCompletedResvana> resvana,
                            Weak<UIViewController> presentingViewController);

    const std::shared_ptr<RZCompletedResvana> &resvana() const { return resvana_; }
    void setResvana(std::shared_ptr<RZCompletedResvana> resvana) { resvana_ = std::move(resvana); }
    void setPresentingViewController(Weak<UIViewController> controller);

    Action manageResvanaAction() const;
    Action viewConfirmationAction() const;
    Action viewPropertyAction() const;
    Action viewPropertyOnMapAction() const;
    Action callPropertyAction() const;
    Action chatWithPropertyAction() const;
    Action contactPropertyAction() const;
    Action contactCustomerServiceAction() const;
    Action bookAgainAction() const;
    Action viewTransportInfoAction() const;
    Action rideWithUberAction() const;
    Action exportToCalendarAction() const;
    Action removeFromListAction() const;
    Action writeReviewAction() const;
    Action viewReviewAction() const;
    Action inStayRatingAction() const;
    Action openReviewLaunchpadAction() const;
    Action openCityGuideAction() const;
    Action viewPropertyOnOfflineMapAction() const;
    Action activateAttractionPassAction() const;
    Action showAttractionPassAction() const;

private:
    template <class Kind>
    Action make() const;

    std::shared_ptr<RZCompletedResvana> resvana_;
    Weak<UIViewController> presentingViewController_;
};
