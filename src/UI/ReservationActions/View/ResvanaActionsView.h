#pragma once

#include "Platform/Views/UIView.h"
#include "UI/ReservationActions/RZResvanaAction.h"

#include <span>

class ResvanaActionView;
class ResvanaActionsFooterButton;

enum class ResvanaActionsViewState { Collapsed, Expanded, AllShown };

// A column of actions above a button for more or fewer of them. The owner changes the state. It uses frames and reuses
// its rows, because lists refill it while they scroll.
class ResvanaActionsView : public UIView
{
public:
    ResvanaActionsView();

    const ResvanaActions &actions() const { return actions_; }
    // Always redraws: actions that look the same may belong to another reservation.
    void setActions(ResvanaActions actions, size_t numberOfTopVisibleActionsWhenCollapsed);
    std::span<const std::shared_ptr<RZResvanaAction>> currentlyVisibleActions() const;

    ResvanaActionsViewState state() const { return state_; }
    void setState(ResvanaActionsViewState state, bool animated = false);
    void setExpandCollapseHandler(std::function<void()> handler) { expandCollapseHandler_ = std::move(handler); }

    QSizeF sizeThatFits(const QSizeF &size) const override;
    std::optional<double> intrinsicHeightForWidth(double width) const override;
    void layoutSubviews() override;

private:
    bool shouldShowExpandCollapseButton() const;
    double listHeight(double width) const;
    void addRow();
    void updateVisibility();

    const std::shared_ptr<ResvanaActionsFooterButton> expandCollapseButton_;
    std::vector<std::shared_ptr<ResvanaActionView>> rows_; // at least one for each action
    ResvanaActions actions_;
    size_t numberOfTopVisibleActionsWhenCollapsed_ = 0;
    ResvanaActionsViewState state_ = ResvanaActionsViewState::Collapsed;
    std::function<void()> expandCollapseHandler_;
};
