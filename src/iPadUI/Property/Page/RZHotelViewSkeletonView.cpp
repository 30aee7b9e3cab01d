/*
 * Draws a still outline of the property page from plain blocks, whose widths follow the page. The
 * layout is registered under the view's name, and the constructor loads it by that name. To
 * assistive technology the whole view is a single element with a loading text.
 */
#include "iPadUI/Property/Page/RZHotelViewSkeletonView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"

namespace {

std::shared_ptr<UIView> skeletonBlock(double height, double cornerRadius = 4)
{
    auto block = std::make_shared<UIView>();
    block->setBackgroundColor(resvanaGrayColor05());
    block->layer()->setCornerRadius(cornerRadius);
    activate({block->height() == height});
    return block;
}

std::shared_ptr<UIView> skeletonRow(int count, double height, double spacing, double cornerRadius = 4)
{
    auto row = rowOf({}, spacing);
    // The blocks share what the gaps leave: three with gaps of 6 in 1002 points are (1002 - 12) /
    // 3 = 330 wide.
    row->setDistribution(UIStackViewDistribution::FillEqually);
    for (int index = 0; index < count; ++index)
        row->addArrangedSubview(skeletonBlock(height, cornerRadius));
    return row;
}

std::shared_ptr<UIView> skeletonDescription()
{
    const auto lines = columnOf({}, 10);
    // Six lines of 12 with five gaps of 10 are 122 high, the same as the reviews block beside
    // them.
    for (int line = 0; line < 6; ++line)
        lines->addArrangedSubview(skeletonBlock(12));
    const auto reviews = skeletonBlock(122);
    activate({reviews->width() == 220});
    return rowOf({lines, reviews}, 26, UIStackViewAlignment::Top);
}

} // namespace

const SSVShippedLayout RZHotelViewSkeletonView::shippedLayout("RZHotelViewSkeletonView",
                                                              &RZHotelViewSkeletonView::makeLayout);

RZHotelViewSkeletonView::RZHotelViewSkeletonView() : SSVContainerView("RZHotelViewSkeletonView")
{
    setIsAccessibilityElement(true);
    setAccessibilityText(*this, "loading_picture_and_price");
    loadServerSideView();
}

std::shared_ptr<UIView> RZHotelViewSkeletonView::makeLayout()
{
    auto layout = std::make_shared<UIView>();
    const auto photos = skeletonRow(3, 188, 6, 0);
    const auto texts = columnOf({skeletonDescription(), skeletonRow(2, 85, 10), skeletonBlock(64)}, 32);
    layout->setBackgroundColor(Qt::white);
    // The blocks end 553 points down and aren't tied to the bottom, so a lower view cuts them off
    // and doesn't squeeze them.
    layout->setClipsToBounds(true);
    addConstrainedSubviews(*layout, {photos, texts});
    activate({
        photos->top() == layout->top() + 6,
        photos->leading() == layout->leading(),
        photos->trailing() == layout->trailing(),
        texts->top() == photos->bottom() + 24,
        texts->leading() == layout->leading() + 40,
        texts->trailing() == layout->trailing() - 20,
    });
    return layout;
}
