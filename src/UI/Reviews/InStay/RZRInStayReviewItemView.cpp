/*
 * Places a title between two spacers of equal height, in a font chosen for the screen's height
 * when the view is created. A single constraint sets the height of both spacers.
 */
#include "UI/Reviews/InStay/RZRInStayReviewItemView.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The font whose size is nearest to a share of the screen's height.
static UIFont titleFont()
{
    constexpr double shareOfScreen = 5.0 / 46, headingHeight = 80;
    const UIFont heading = resvanaHeading2Light();
    // A screen 736 high gives 736 * 5 / 46 = 80, so the heading's own size is wanted. At 552 it is
    // 60, or three quarters of that size.
    const double wanted =
        std::round(UIScreen::main().bounds().height() * shareOfScreen) * heading.pointSize() / headingHeight;
    // On a tie the first font in the list wins.
    return std::ranges::min(std::array{heading, resvanaHeading1Light(), resvanaTitleLight()}, {},
                            [=](const UIFont &font) { return std::abs(font.pointSize() - wanted); });
}

RZRInStayReviewItemView::RZRInStayReviewItemView()
    : titleLabel_(centeredLabel({}, titleFont(), resvanaNavyBlueColor())),
      topLayoutGuideView_(std::make_shared<UIView>()), spacerHeight_(topLayoutGuideView_->height() == 0)
{
    titleLabel_->setAccessibilityTraits(TraitHeader);
    const auto above = std::make_shared<UIView>();
    addConstrainedSubviews(*this, {above, titleLabel_, topLayoutGuideView_});
    // The spacers have no width and serve for positions alone. Nothing ties the bottom of the
    // view, which is left to the subclass's content.
    activate({
        spacerHeight_,
        above->height() == topLayoutGuideView_->height(),
        above->top() == top(),
        above->leading() == leading(),
        above->width() == 0,
        titleLabel_->top() == above->bottom(),
        titleLabel_->leading() == leading() + contentInset,
        titleLabel_->trailing() == trailing() - contentInset,
        topLayoutGuideView_->top() == titleLabel_->bottom(),
        topLayoutGuideView_->leading() == leading(),
        topLayoutGuideView_->width() == 0,
    });
}

void RZRInStayReviewItemView::setSpacerHeight(double height)
{
    // A height of 40 moves the title down by 40 and the space's end by 80.
    spacerHeight_->setConstant(height);
}
