/*
 * Builds a title of two labels, one below the other, whose layout can come from the server. The
 * constructor loads the view under its component name, the field table ties the names in a layout
 * to the label members, and makeLayout supplies the layout shipped with the app. The compact
 * variant reuses the field table and makeLabels with other fonts.
 */
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout RZSearchTitleView::shippedLayout("RZSearchTitleView", &RZSearchTitleView::makeLayout);

RZSearchTitleView::RZSearchTitleView() : SSVContainerView("RZSearchTitleView")
{
    loadServerSideView();
}

// Built once, on the first call, by extending the base class's table. Both labels are marked as
// required, because callers use them without a null check.
const Fields &RZSearchTitleView::fields() const
{
    static const Fields table = SSVContainerView::fields().with({
        field("searchTitleLabelSearch", &RZSearchTitleView::searchTitleLabelSearch_).required(),
        field("searchTitleLabelHotels", &RZSearchTitleView::searchTitleLabelHotels_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZSearchTitleView::makeLayout()
{
    return makeLabels(resvanaHeading2Medium(), resvanaSubtitle());
}

// Stores the labels in the members as well as in the returned tree, so the accessors return the
// labels on screen.
std::shared_ptr<UIView> RZSearchTitleView::makeLabels(const UIFont &titleFont, const UIFont &subtitleFont)
{
    auto root = std::make_shared<UIView>();
    searchTitleLabelSearch_ = std::make_shared<UILabel>();
    searchTitleLabelHotels_ = std::make_shared<UILabel>();
    searchTitleLabelSearch_->setFont(titleFont);
    searchTitleLabelSearch_->setAccessibilityTraits(TraitHeader);
    searchTitleLabelHotels_->setFont(subtitleFont);
    for (const auto &label : {searchTitleLabelSearch_, searchTitleLabelHotels_}) {
        label->setTextColor(resvanaNavyBlueColor());
        // Zero means no limit, so long translations wrap.
        label->setNumberOfLines(0);
        addConstrainedSubviews(*root, {label});
        activate({label->leading() == root->leading(), label->trailing() == root->trailing()});
    }
    // This chain from top to bottom gives the root its height: labels of 30 and 20 points make 52
    // with the gap.
    activate({
        searchTitleLabelSearch_->top() == root->top(),
        searchTitleLabelHotels_->top() == searchTitleLabelSearch_->bottom() + 2,
        searchTitleLabelHotels_->bottom() == root->bottom(),
    });
    return root;
}
