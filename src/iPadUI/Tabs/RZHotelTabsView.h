/*
 * Declares a view that keeps its tab items in a vector of its own beside the scroll view; items()
 * returns that live vector by reference, so a loop over it must not add or remove tabs.
 */
#pragma once

#include "iPadUI/Tabs/RZHotelTabsItemView.h"

class UIScrollView;

// The scrolling strip of tabs.
class RZHotelTabsView : public UIView
{
public:
    using Item = std::shared_ptr<RZHotelTabsItemView>;
    static constexpr double defaultHeight = RZHotelTabsItemView::defaultHeight + 10;

    RZHotelTabsView();

    const std::vector<Item> &items() const { return items_; }
    void addTab(const Item &item, bool animated);
    void removeTab(size_t index);
    void clearTabs();
    void scrollToTab(size_t index);

    void layoutSubviews() override;

private:
    void placeItems();
    QRectF frameOfTab(size_t index) const;

    const std::shared_ptr<UIScrollView> scrollView_;
    std::vector<Item> items_;
};
