#pragma once

#include "Core/Trips/BackgroundLocationOffer.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "UI/ReservationActions/View/ResvanaActionsView.h"
#include "UI/Trips/Page/ResvanaPageActions.h"

class ResvanasListResvanaView;

// The page of one reservation, with the actions that fit its state. A host embeds it, and asks its view for the size
// that fits a width.
class ResvanasListResvanaViewController : public UIViewController, public ReservationPageScreen
{
public:
    explicit ResvanasListResvanaViewController(ResvanaPageContext context = ResvanaPageContext::List);

    void setResvana(const std::shared_ptr<RZCompletedResvana> &resvana);
    ResvanaActionsViewState resvanaActionsViewState() const;
    void setResvanaActionsViewState(ResvanaActionsViewState state, bool animated = false);
    void setExpandCollapseHandler(std::function<void()> handler);
    // Runs when the page has changed its actions by itself.
    void setPreferredContentSizeChangedHandler(std::function<void()> handler) { sizeChanged_ = std::move(handler); }

    void loadView() override;
    void viewDidAppear(bool animated) override;

private:
    void observeActionChanges();
    void updateDetails();
    void updateDates();
    void recreateResvanaActions();
    void viewResvanaConfirmation();

    const ResvanaPageContext context_;
    const std::shared_ptr<ResvanasListResvanaView> resvanaView_;
    std::shared_ptr<RZCompletedResvana> resvana_;
    std::optional<ResvanaPageActions> actions_;
    std::function<void()> sizeChanged_;
    BackgroundLocationOffer locationOffer_;
    Subscriptions observers_;
};
