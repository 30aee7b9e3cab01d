#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZSearchTitleView::RZSearchTitleView() : RZSearchTitleView(resvanaHeading2Medium(), resvanaSubtitle()) {}

RZSearchTitleView::RZSearchTitleView(const UIFont &titleFont, const UIFont &subtitleFont)
    : searchTitleLabelSearch_(std::make_shared<UILabel>()), searchTitleLabelHotels_(std::make_shared<UILabel>())
{
    searchTitleLabelSearch_->setFont(titleFont);
    searchTitleLabelSearch_->setAccessibilityTraits(TraitHeader);
    searchTitleLabelHotels_->setFont(subtitleFont);
    for (const auto &label : {searchTitleLabelSearch_, searchTitleLabelHotels_}) {
        label->setTextColor(resvanaNavyBlueColor());
        label->setNumberOfLines(0);
        addConstrainedSubviews(*this, {label});
        activate({label->leading() == leading(), label->trailing() == trailing()});
    }
    activate({
        searchTitleLabelSearch_->top() == top(),
        searchTitleLabelHotels_->top() == searchTitleLabelSearch_->bottom() + 2,
        searchTitleLabelHotels_->bottom() == bottom(),
    });
}
