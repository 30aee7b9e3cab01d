#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCScrollingItemsView.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCScrollingItemButtonView.h"

RZSDCScrollingItemsView::RZSDCScrollingItemsView(std::function<void(size_t)> didSelectItem)
    : didSelectItem_(std::move(didSelectItem)), scrollingStack_(rowOf({}, 5))
{
    constexpr double margin = 10;
    setBackgroundColor(Qt::white);
    setAccessibilityTraits(TraitTabBar);
    const auto scroller = std::make_shared<UIScrollView>();
    scroller->setShowsHorizontalScrollIndicator(false);
    scroller->setShowsVerticalScrollIndicator(false);
    addFillingSubview(*this, scroller);
    addConstrainedSubviews(*scroller, {scrollingStack_});
    const auto bottomBorder = std::make_shared<UIView>();
    bottomBorder->setBackgroundColor(resvanaGrayColor04());
    addConstrainedSubviews(*this, {bottomBorder});
    activate({
        scrollingStack_->leading() == scroller->leading() + margin,
        scrollingStack_->trailing() == scroller->trailing() - margin,
        scrollingStack_->top() == scroller->top(),
        scrollingStack_->bottom() == scroller->bottom(),
        scrollingStack_->height() == height(),
        bottomBorder->leading() == leading(),
        bottomBorder->trailing() == trailing(),
        bottomBorder->bottom() == bottom(),
        bottomBorder->height() == 1,
    });
}

void RZSDCScrollingItemsView::setItems(const QStringList &titles)
{
    removeAllSubviews(*scrollingStack_);
    itemsViews_.clear();
    for (const QString &title : titles) {
        const auto item = std::make_shared<RZSDCScrollingItemButtonView>(title);
        item->onTap([this, index = itemsViews_.size()] { itemWasTapped(index); });
        itemsViews_.push_back(item);
        scrollingStack_->addArrangedSubview(item);
    }
    setSelectedItemIndex(0);
}

void RZSDCScrollingItemsView::setSelectedItemIndex(size_t index)
{
    selectedItemIndex_ = index;
    for (size_t item = 0; item < itemsViews_.size(); ++item)
        itemsViews_[item]->setSelected(item == index);
}

void RZSDCScrollingItemsView::itemWasTapped(size_t index)
{
    if (index == selectedItemIndex_)
        return;
    setSelectedItemIndex(index);
    didSelectItem_(index);
}
