/*
 * Hosts the views of bar button items over a background view and lays them out in a row.
 * setItems() swaps the item views, with a cross-dissolve if wanted, and layoutSubviews() shares
 * the width left over among the flexible spaces. Items without a view still take up their width.
 */
#include "Platform/Controls/UIToolbar.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/UIScreen.h"

static constexpr double toolbarHeight = 44;
static constexpr double toolbarMargin = 16;
static constexpr double spaceBetweenItems = 10;

UIToolbar::UIToolbar(const QRectF &frame)
    : UIView(frame), background_(std::make_shared<UIBarBackground>(UIBarBackground::Hairline::AboveBar))
{
    addSubview(background_);
}

void UIToolbar::setItems(const Items &items, bool animated)
{
    const auto exchange = [&] {
        for (const auto &item : items_) {
            // A view that has since moved to another superview must not be pulled out of it.
            if (item->view() && item->view()->superview() == this)
                item->view()->removeFromSuperview();
        }
        items_ = items;
        for (const auto &item : items_) {
            if (item->view())
                addSubview(item->view());
        }
    };
    // Without a window there is nothing on screen to dissolve, so the items are exchanged at once.
    if (!animated || !window())
        return exchange();
    const auto self = sharedPointerTo(*this);
    transition(self, 0.25, UIViewTransition::CrossDissolve, exchange);
}

QSizeF UIToolbar::intrinsicContentSize() const
{
    return {noIntrinsicMetric, toolbarHeight};
}

QSizeF UIToolbar::sizeThatFits(const QSizeF &size) const
{
    // A width of zero or less counts as unspecified and gives the screen's width.
    return {size.width() > 0 ? size.width() : UIScreen::main().bounds().width(), toolbarHeight};
}

void UIToolbar::layoutSubviews()
{
    background_->setFrame(bounds());
    const auto spaceAfter = [&](size_t i) {
        // The standard gap goes between two neighbouring views; next to a space item there is
        // none.
        return items_[i]->view() && i + 1 < items_.size() && items_[i + 1]->view() ? spaceBetweenItems : 0;
    };
    double spare = bounds().width() - 2 * toolbarMargin;
    for (size_t i = 0; i < items_.size(); ++i)
        spare -= items_[i]->size().width() + spaceAfter(i);
    const auto flexible = std::ranges::count_if(items_, &UIBarButtonItem::isFlexibleSpace);

    double x = toolbarMargin;
    for (size_t i = 0; i < items_.size(); ++i) {
        const QSizeF size = items_[i]->size();
        // x advances in reading order, and the finished frame is mirrored if needed.
        const QRectF frame = inReadingDirection({{x, (bounds().height() - size.height()) / 2}, size});
        if (const auto &view = items_[i]->view())
            view->setFrame({UIScreen::main().aligned(frame.topLeft()), size});
        x += size.width() + spaceAfter(i);
        // At a width of 320, two views 44 wide around a flexible space of width 0 leave 288 - 88 =
        // 200, so the second starts at 260 and ends at the margin. If the items don't fit, spare
        // is negative and the space adds nothing. The divisor is at least 1 here.
        if (items_[i]->isFlexibleSpace())
            x += std::max(0.0, spare / double(flexible));
    }
}
