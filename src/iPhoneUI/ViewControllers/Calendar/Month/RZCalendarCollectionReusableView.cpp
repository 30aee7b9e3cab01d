/*
 * Creates the label of a month header and fits it to the view whenever layout runs.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionReusableView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"

RZCalendarCollectionReusableView::RZCalendarCollectionReusableView() : titleLabel_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(resvanaHeading1Light());
    // The experiment variant is read once, at construction; an existing header keeps its colour.
    titleLabel_->setTextColor(weekendHighlights().trackVariant() ? resvanaGrayColor01() : resvanaNavyBlueColor());
    titleLabel_->setAccessibilityTraits(TraitHeader);
    addSubview(titleLabel_);
}

void RZCalendarCollectionReusableView::layoutSubviews()
{
    titleLabel_->setFrame(inset(bounds(), 10, 0));
    // Set on each layout instead of once, so it follows the view's current state.
    titleLabel_->setTextAlignment(trailingAlignment(*this));
}
