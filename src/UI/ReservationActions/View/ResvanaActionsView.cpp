/*
 * Shows a list of actions as reusable rows, cut to a top part while collapsed. setActions and
 * setState both end in updateVisibility, which sets the alpha of the rows, updates the button and
 * asks for a new size and layout. Rows below the cut keep their frames but are transparent and
 * left out of the height. A tap on the button just calls the handler; the state changes when the
 * owner calls setState.
 */
#include "UI/ReservationActions/View/ResvanaActionsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ReservationActions/View/ResvanaActionView.h"
#include "UI/ReservationActions/View/ResvanaActionsFooterButton.h"

static constexpr double footerButtonHeight = 40, footerButtonMargin = 5;

ResvanaActionsView::ResvanaActionsView() : expandCollapseButton_(std::make_shared<ResvanaActionsFooterButton>())
{
    setClipsToBounds(true);
    expandCollapseButton_->onTap([this] {
        if (expandCollapseHandler_)
            expandCollapseHandler_();
    });
    addSubview(expandCollapseButton_);
    updateVisibility();
}

void ResvanaActionsView::setActions(ResvanaActions actions, size_t numberOfTopVisibleActionsWhenCollapsed)
{
    actions_ = std::move(actions);
    numberOfTopVisibleActionsWhenCollapsed_ = numberOfTopVisibleActionsWhenCollapsed;
    // Rows are added but not removed. After five actions, a list of three leaves rows 3 and 4
    // hidden with their old content, ready for a longer list.
    while (rows_.size() < actions_.size())
        addRow();
    for (size_t index = 0; index < rows_.size(); ++index) {
        rows_[index]->setHidden(index >= actions_.size());
        if (index < actions_.size())
            rows_[index]->configure(*actions_[index]);
    }
    updateVisibility();
}

void ResvanaActionsView::addRow()
{
    const size_t index = rows_.size();
    const auto row = std::make_shared<ResvanaActionView>(index > 0);
    // The row captures its index, not its action, so a reused row runs the action that is at that
    // place now.
    row->onTap([this, index] {
        // The row may have lost its action during the touch.
        if (index < actions_.size())
            actions_[index]->executeHandlerBlock();
    });
    // Inserting at the index keeps the rows in order and below the button, which was added first.
    insertSubview(row, index);
    rows_.push_back(row);
}

std::span<const std::shared_ptr<RZResvanaAction>> ResvanaActionsView::currentlyVisibleActions() const
{
    const std::span all(actions_);
    const bool isCollapsed = state_ == ResvanaActionsViewState::Collapsed;
    // The count is capped because a span must not be asked for more than it holds: 3 wanted of 2
    // actions gives 2.
    return isCollapsed ? all.first(std::min(numberOfTopVisibleActionsWhenCollapsed_, all.size())) : all;
}

void ResvanaActionsView::setState(ResvanaActionsViewState state, bool animated)
{
    // exchange stores the new state and returns the old one, so setting the same state again does
    // nothing.
    if (std::exchange(state_, state) == state)
        return;
    if (!animated)
        return updateVisibility();
    animate(0.3, [this] {
        updateVisibility();
        // The layout runs inside the animation so that frames move together with the fading rows.
        layoutIfNeeded();
    });
}

bool ResvanaActionsView::shouldShowExpandCollapseButton() const
{
    // With 3 top actions of 3 there is nothing to unfold, so no button is shown.
    return state_ != ResvanaActionsViewState::AllShown && numberOfTopVisibleActionsWhenCollapsed_ < actions_.size();
}

void ResvanaActionsView::updateVisibility()
{
    const size_t visibleCount = currentlyVisibleActions().size();
    // Alpha can be animated; the hidden flag is kept for rows that have no action.
    for (size_t index = 0; index < rows_.size(); ++index)
        rows_[index]->setAlpha(index < visibleCount ? 1 : 0);
    expandCollapseButton_->setHidden(!shouldShowExpandCollapseButton());
    expandCollapseButton_->setTitle(state_ == ResvanaActionsViewState::Collapsed
                                        ? translatedStringForTag("ios_pb_more_options")
                                        : translatedStringForTag("ios_pb_less_options"));
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

// Each visible row adds its height and a gap of 1, and the last gap is taken off again: three
// single-line rows give 3 * 41 - 1 = 122. Without rows that would be -1, hence the lower limit of
// 0.
double ResvanaActionsView::listHeight(double width) const
{
    double height = 0;
    for (const auto &row : std::span(rows_).first(currentlyVisibleActions().size()))
        height += row->sizeThatFits({width, 0}).height() + ResvanaActionView::lineSpacing;
    return std::max(height - ResvanaActionView::lineSpacing, 0.0);
}

QSizeF ResvanaActionsView::sizeThatFits(const QSizeF &size) const
{
    const double footerHeight = shouldShowExpandCollapseButton() ? footerButtonHeight + footerButtonMargin : 0;
    return {size.width(), listHeight(size.width()) + footerHeight};
}

std::optional<double> ResvanaActionsView::intrinsicHeightForWidth(double width) const
{
    return sizeThatFits({width, 0}).height();
}

void ResvanaActionsView::layoutSubviews()
{
    UIView::layoutSubviews();
    const double width = bounds().width();
    double y = 0;
    // Rows below the cut get frames too, so expanding reveals them where they already are. The
    // button lies over their place while collapsed, since it starts at the height of the visible
    // rows.
    for (const auto &row : std::span(rows_).first(actions_.size())) {
        row->setFrame({QPointF(0, y), row->sizeThatFits({width, 0})});
        y = row->frame().bottom() + ResvanaActionView::lineSpacing;
    }
    expandCollapseButton_->setFrame(
        {footerButtonMargin, listHeight(width), width - 2 * footerButtonMargin, footerButtonHeight});
}
