/*
 * Styles one centred label and lets it fill the view.
 */
#include "iPhoneUI/ViewControllers/Search/Parts/NumberOfNightsView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

NumberOfNightsView::NumberOfNightsView() : numberOfNightsLabel_(std::make_shared<UILabel>())
{
    numberOfNightsLabel_->setFont(resvanaSubtitle());
    numberOfNightsLabel_->setTextColor(resvanaGrayColor());
    numberOfNightsLabel_->setTextAlignment(TextAlignment::Center);
    // A text that is too wide shrinks to no less than 70% of its font size before it is cut off.
    numberOfNightsLabel_->setMinimumScaleFactor(0.7);
    addFillingSubview(*this, numberOfNightsLabel_);
}
