#pragma once

#include "Core/Trips/ResvanaActionOrder.h"
#include "UI/ReservationActions/RZResvanaAction.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"

#include <map>

// The actions of one reservation's page. Each is made when it is first needed, and then kept.
class ResvanaPageActions
{
public:
    ResvanaPageActions(const std::shared_ptr<RZCompletedResvana> &resvana, UIViewController &page);

    // Null if the action isn't offered.
    std::shared_ptr<RZResvanaAction> action(ResvanaPageAction kind);
    ResvanaActions generatedActions(ResvanaPageContext context);

private:
    std::shared_ptr<RZResvanaAction> make(ResvanaPageAction kind);
    std::shared_ptr<RZResvanaAction> attractionPassAction() const;

    const std::shared_ptr<RZCompletedResvana> resvana_;
    RZResvanaActionsFactory factory_;
    std::map<ResvanaPageAction, std::shared_ptr<RZResvanaAction>> made_;
};
