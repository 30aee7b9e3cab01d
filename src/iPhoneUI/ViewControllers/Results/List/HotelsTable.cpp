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

void HotelsTable::scrollToStart()
{
    setContentOffset(clamped({0, isBarPinned_ ? 0 : barHeight()}));
}

void HotelsTable::layoutSubviews()
{
    UITableView::layoutSubviews();
    bar_->setFrame({0, isBarPinned_ ? std::max(0.0, contentOffset().y()) : 0, bounds().width(), barHeight()});
    if (subviews().back() != bar_)
        bringSubviewToFront(bar_.get());
}
