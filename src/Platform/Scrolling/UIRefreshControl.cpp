/*
 * Shows a spinner above the content of a scroll view and turns a long enough pull into a refresh.
 * Each change of the observed offset reaches contentMoved(), which fades the spinner in and starts
 * the refresh; beginRefreshing() starts one from code, without sending ValueChanged. During a
 * refresh, extra top inset keeps the control in view. Only setRoom() changes that inset, and it
 * records its share in addedInset_, so that the inset set by others is preserved.
 */
#include "Platform/Scrolling/UIRefreshControl.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"

static constexpr double refreshHeight = 60;
static constexpr double triggerDistance = 100; // the pull distance that starts a refresh

UIRefreshControl::UIRefreshControl()
    : UIControl({0, -refreshHeight, 0, refreshHeight}),
      spinner_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      title_(std::make_shared<UILabel>())
{
    spinner_->setHidesWhenStopped(false);
    spinner_->setAlpha(0);
    spinner_->sizeToFit();
    title_->setFont(UIFont::systemFont(12));
    title_->setTextAlignment(TextAlignment::Center);
    addSubview(spinner_);
    addSubview(title_);
}

void UIRefreshControl::setAttributedTitle(const AttributedString &title)
{
    title_->setAttributedText(title);
    setNeedsLayout();
}

void UIRefreshControl::tintColorDidChange()
{
    // Grey unless a tint colour is set.
    spinner_->setActivityIndicatorViewStyle(UIActivityIndicatorViewStyle::Gray);
    if (superview() && tintColor() != superview()->tintColor())
        spinner_->setColor(tintColor());
}

void UIRefreshControl::layoutSubviews()
{
    const double below = title_->sizeThatFits({bounds().width(), 0}).height();
    // Centres the spinner in the height that the title leaves: a title 20 high puts it at (60 -
    // 20) / 2 = 20.
    spinner_->setCenter({bounds().width() / 2, (refreshHeight - below) / 2});
    title_->setFrame({0, spinner_->frame().bottom() + 4, bounds().width(), below});
}

void UIRefreshControl::didMoveToSuperview()
{
    // Ended first, so that the inset change below doesn't come back through contentMoved().
    scrolled_.end();
    setRoom(0); // in the scroll view that it leaves
    scroll_ = dynamic_cast<UIScrollView *>(superview());
    if (!scroll_)
        return;
    // A refresh that began without a scroll view gets its room now.
    setRoom(refreshing_ ? refreshHeight : 0);
    scrolled_ = scroll_->observe("contentOffset", [this] { contentMoved(); });
    setFrame({0, -refreshHeight, scroll_->bounds().width(), refreshHeight});
    setAutoresizingMask(FlexibleWidth);
}

void UIRefreshControl::contentMoved()
{
    // The pull beyond the resting place, without the room added here. An offset of -150 with an
    // inset of 50 gives 100; once 60 has been added to the inset, the same offset still gives 150
    // - 110 + 60 = 100.
    const double drawn = -scroll_->contentOffset().y() - scroll_->contentInset().top + addedInset_;
    if (!refreshing_) {
        spinner_->setAlpha(std::clamp(drawn / triggerDistance, 0.0, 1.0));
        // A drag goes on after its list has left the window.
        if (scroll_->isDragging() && drawn >= triggerDistance && isEnabled() && window()) {
            // Set before the action is sent, so that a handler can already call endRefreshing().
            refreshing_ = true;
            spinner_->startAnimating();
            sendActions(ValueChanged);
        }
    }
    // During a drag, the offset is corrected on release.
    if (!scroll_->isDragging())
        setRoom(refreshing_ ? refreshHeight : 0);
}

void UIRefreshControl::setRoom(double room)
{
    if (!scroll_ || addedInset_ == room)
        return;
    UIEdgeInsets insets = scroll_->contentInset();
    // Applies only the difference: 0 to 60 adds 60, and back to 0 removes it. The share is
    // recorded before the inset is set, because that can move the offset and lead back here.
    insets.top += room - std::exchange(addedInset_, room);
    scroll_->setContentInset(insets);
}

void UIRefreshControl::beginRefreshing()
{
    if (std::exchange(refreshing_, true))
        return;
    spinner_->setAlpha(1);
    spinner_->startAnimating();
    // During a drag the room is left to contentMoved(), which adds it after the release.
    if (scroll_ && !scroll_->isDragging())
        UIView::animate(0.25, [this] { setRoom(refreshHeight); });
}

void UIRefreshControl::endRefreshing()
{
    if (!std::exchange(refreshing_, false))
        return;
    UIView::animate(
        0.25,
        [this] {
            spinner_->setAlpha(0);
            if (scroll_ && !scroll_->isDragging())
                setRoom(0);
        },
        guarded(this, [this](bool) {
            if (!refreshing_) // it may have started again
                spinner_->stopAnimating();
        }));
}
