#include "iPhoneUI/ViewControllers/Results/List/HotelsTable.h"

HotelsTable::HotelsTable(const std::shared_ptr<UIView> &bar) : bar_(bar)
{
    addSubview(bar_);
}

double HotelsTable::barHeight() const
{
    return bar_->isHidden() ? 0 : bar_->sizeThatFits(bounds().size()).height();
}

void HotelsTable::setBarPinned(bool pinned)
{
    isBarPinned_ = pinned;
    setNeedsLayout();
}

void HotelsTable::moveContent(double way)
{
    // Removing a row near the top must not leave a gap above the first row, or reveal the bar.
    const double highest = std::min(contentOffset().y(), isBarPinned_ ? 0 : barHeight());
    shiftContentOffset({0, std::max(way, highest - contentOffset().y())});
}

void HotelsTable::scrollToStart()
{
    setContentOffset(start());
}

void HotelsTable::layoutSubviews()
{
    UITableView::layoutSubviews();
    bar_->setFrame({0, isBarPinned_ ? std::max(0.0, contentOffset().y()) : 0, bounds().width(), barHeight()});
    if (subviews().back() != bar_)
        bringSubviewToFront(bar_.get());
}
