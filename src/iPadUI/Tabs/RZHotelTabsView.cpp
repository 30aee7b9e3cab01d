/*
 * Places property tabs side by side in a scroll view and animates them in and out. A tab's
 * position follows from its index in items_ alone, so adding, removing and resizing all end in
 * placeItems.
 */
#include "iPadUI/Tabs/RZHotelTabsView.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "UI/DesignSystem/ResvanaColors.h"

static constexpr double tabSpacing = 5, tabStep = RZHotelTabsItemView::defaultWidth + tabSpacing;

RZHotelTabsView::RZHotelTabsView() : scrollView_(std::make_shared<UIScrollView>())
{
    setBackgroundColor(resvanaNavyBlueColor01());
    setClipsToBounds(true);
    scrollView_->setShowsHorizontalScrollIndicator(false);
    addSubview(scrollView_);
}

void RZHotelTabsView::layoutSubviews()
{
    UIView::layoutSubviews();
    scrollView_->setFrame({0, 0, bounds().width(), defaultHeight});
    placeItems();
}

void RZHotelTabsView::placeItems()
{
    // There is no gap after the last tab: three tabs take 3 * 215 - 5 = 640. With no tabs this is
    // -5, and the maximum below replaces it with the view's width.
    const double width = double(items_.size()) * tabStep - tabSpacing;
    // Must come before the frames, as frameOfTab reads the content width for right-to-left
    // layouts.
    scrollView_->setContentSize({std::max(width, bounds().width()), defaultHeight});
    for (size_t index = 0; index < items_.size(); ++index)
        items_[index]->setFrame(frameOfTab(index));
}

QRectF RZHotelTabsView::frameOfTab(size_t index) const
{
    constexpr double width = RZHotelTabsItemView::defaultWidth, height = RZHotelTabsItemView::defaultHeight;
    const double offset = double(index) * tabStep;
    // With content 1024 wide, the second tab in a right-to-left layout starts at 1024 - 215 - 210
    // = 599.
    const double left = isRightToLeft() ? scrollView_->contentSize().width() - offset - width : offset;
    return {left, defaultHeight - height, width, height + 1};
}

void RZHotelTabsView::addTab(const Item &item, bool animated)
{
    items_.push_back(item);
    scrollView_->addSubview(item);
    placeItems();
    if (!animated)
        return;
    // placeItems has set the final frame. The tab starts one height lower, where the view clips
    // it, and rises into place.
    const QRectF place = item->frame();
    item->setFrame(place.translated(0, place.height()));
    UIView::animate({.duration = 0.5}, [&] { item->setFrame(place); });
}

void RZHotelTabsView::removeTab(size_t index)
{
    // This copy keeps the tab alive after the erase, until the animation ends. The index must be
    // valid, as it isn't checked.
    const Item item = items_[index];
    items_.erase(items_.begin() + std::ptrdiff_t(index));
    // The tab is no longer in items_ while it slides out, so it must not report taps.
    item->setUserInteractionEnabled(false);
    UIView::animate(
        {.duration = 0.3},
        [&] {
            item->setFrame(item->frame().translated(0, item->frame().height()));
            placeItems();
        },
        [item](bool) { item->removeFromSuperview(); });
}

void RZHotelTabsView::clearTabs()
{
    for (const Item &item : std::exchange(items_, {}))
        item->removeFromSuperview();
    placeItems();
}

// Leaves the edges of the neighbours in sight.
void RZHotelTabsView::scrollToTab(size_t index)
{
    if (scrollView_->bounds().isEmpty()) // not laid out yet; the controller scrolls again when it appears
        return;
    constexpr double margin = RZHotelTabsItemView::defaultHeight;
    // Widens the tab by 40 on both sides, so the third tab, from 430 to 640, asks for 390 to 680.
    // The -1 takes off the extra point of height that reaches below the bar.
    scrollView_->scrollRectToVisible(frameOfTab(index).adjusted(-margin, 0, margin, -1), true);
}
