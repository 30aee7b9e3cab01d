/*
 * Places a list and a page in one view and switches between three layouts: side by side, the page
 * alone, and the list over a dimmed page. setWide() chooses between the first two, while
 * toggleList() and collapseList() open and close the third. Each switch goes through
 * setLayoutType(), which keeps the constraints, the dimming and what a screen reader can reach in
 * step. Without a list the page simply fills the view and none of the layouts is set up.
 */
#include "iPadUI/Property/SplitView/HotelSplitView.h"

#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

HotelSplitView::HotelSplitView(const std::shared_ptr<UITableView> &list, const std::shared_ptr<UIView> &page)
    : list_(list), page_(page), dimming_(std::make_shared<UIControl>())
{
    // The offset is one more than the list's width. Side by side, the list covers 0 to 300 and the
    // page begins at 301, so the background shows through between them.
    constexpr double listWidth = 300, offset = listWidth + 1;
    setClipsToBounds(true);
    if (!list) {
        addFillingSubview(*this, page);
        return;
    }
    setBackgroundColor(resvanaGrayColor03()); // the line between the two
    dimming_->setBackgroundColor(colorWithHexColor(0, 0.3F));
    setAccessibilityText(*dimming_, "close");
    dimming_->onTap([this] { collapseList(); });
    // The order of adding is the order of stacking: the dimming covers the page, and the list lies
    // above both.
    addConstrainedSubviews(*this, {page});
    addFillingSubview(*this, dimming_);
    addConstrainedSubviews(*this, {list});
    layout_.smallHotelResultsContainerViewLeadingConstraint = list->leading() == leading();
    layout_.hotelContainerViewLeadingConstraint = page->leading() == leading();
    activate({
        layout_.smallHotelResultsContainerViewLeadingConstraint,
        layout_.hotelContainerViewLeadingConstraint,
        list->width() == listWidth,
        list->top() == top(),
        list->bottom() == bottom(),
        page->top() == top(),
        page->bottom() == bottom(),
        page->trailing() == trailing(),
    });
    // Each pair holds the leading offsets of the list and the page. {-301, 0} moves the list out
    // to the left, where clipping hides it, and {0, 301} moves the page beside it. The page's
    // trailing edge is pinned, so it becomes narrower instead of sliding out.
    layout_.setLayoutDescription({0, 0}, LayoutType::ListOverPage);
    layout_.setLayoutDescription({-offset, 0}, LayoutType::ListCollapsed);
    layout_.setLayoutDescription({0, offset}, LayoutType::SideBySide);
    setLayoutType(LayoutType::ListCollapsed, false);
}

void HotelSplitView::setWide(bool isWide)
{
    // Only a change of width sets a layout, so a repeated call with the same value doesn't close
    // an open list. The test of `list_` is needed because setLayoutType() dereferences it.
    if (std::exchange(isWide_, isWide) != isWide && list_)
        setLayoutType(isWide ? LayoutType::SideBySide : LayoutType::ListCollapsed, false);
}

void HotelSplitView::toggleList()
{
    // If the list lay over the page, collapseList() has just closed it and the toggle is done.
    // Otherwise the list opens, provided that it may be toggled.
    if (collapseList() || !canToggleList())
        return;
    setLayoutType(LayoutType::ListOverPage, true);
    FocusNavigation &focus = PluggedIn<FocusNavigation>::get();
    if (focus.showsFocus() && list_->numberOfRowsInSection(0) > 0)
        focus.moveOnFrom(*dimming_, false); // to the first row, because the bar and the tabs come before the list
}

bool HotelSplitView::collapseList()
{
    // The result tells the caller whether there was anything to close. Side by side, the list
    // stays.
    if (layout_.layoutType() != LayoutType::ListOverPage)
        return false;
    setLayoutType(LayoutType::ListCollapsed, true);
    HastyTaps::shared().screenChanged(false); // what closes takes no touches
    return true;
}

void HotelSplitView::setLayoutType(LayoutType type, bool animated)
{
    // The constraints change before the animation block. layoutIfNeeded() inside the block then
    // applies them, which is what makes the frames move gradually.
    layout_.setLayoutType(type);
    // A screen reader must not reach a list that is out of view or a page beneath the dimming.
    // Side by side, neither is hidden.
    list_->setAccessibilityElementsHidden(type == LayoutType::ListCollapsed);
    page_->setAccessibilityElementsHidden(type == LayoutType::ListOverPage);
    if (animated)
        accessibilityScreenChanged(type == LayoutType::ListOverPage ? list_.get() : nullptr);
    UIView::animate(animated ? 0.25 : 0, [&] {
        dimming_->setAlpha(type == LayoutType::ListOverPage ? 1 : 0);
        if (animated)
            layoutIfNeeded();
    });
}
