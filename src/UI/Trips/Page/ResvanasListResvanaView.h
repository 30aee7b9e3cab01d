/*
 * Declares the page's view, which owns its three sections and hands them out by reference for a
 * controller to fill.
 */
#pragma once

#include "UI/Trips/SelfSizingView.h"

class RZResvanaDetailsView;
class ResvanaActionsView;
class ResvanaDatesView;

// A reservation's details, dates and actions, one below the other.
class ResvanasListResvanaView : public SelfSizingView
{
public:
    explicit ResvanasListResvanaView(std::function<void()> resvanaDetailsTappedHandler);

    // The references stay valid as long as this view lives. After a change that affects the
    // height, contentDidChange() has to follow.
    RZResvanaDetailsView &detailsView() const { return *detailsView_; }
    ResvanaDatesView &datesView() const { return *datesView_; }
    ResvanaActionsView &actionsView() const { return *actionsView_; }

protected:
    QSizeF arrange(const FrameLayout &layout) const override;

private:
    const std::shared_ptr<RZResvanaDetailsView> detailsView_;
    const std::shared_ptr<ResvanaDatesView> datesView_;
    const std::shared_ptr<ResvanaActionsView> actionsView_;
    const std::shared_ptr<UIView> horizontalSeparator1_, horizontalSeparator2_;
};
