/*
 * Shows the travel purpose as the text of one button and asks the delegate for a picker when it is
 * tapped. The delegate gets a completion that calls travelPurposeSelectionChanged(), so this view
 * never learns directly which entry was picked. update() derives text and font from the stored
 * purpose, and reloadLabels() ends with it because that text is translated too.
 */
#include "iPhoneUI/ViewControllers/Search/Purpose/TravelPurposeChoice.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ButtonAdditions.h"

TravelPurposeChoice::TravelPurposeChoice(Weak<RZTravelPurposeViewDelegate> delegate)
    : RZTravelPurposeView(std::move(delegate)), selectTravelPurposeButton_(std::make_shared<UIButton>())
{
    // Zero means any number of lines, so the explanation can wrap. The height below is only a
    // minimum, which lets the button grow with it.
    selectTravelPurposeButton_->titleLabel()->setNumberOfLines(0);
    selectTravelPurposeButton_->onTap([this] { selectTravelPurposeButtonTapped(); });
    addConstrainedSubviews(*this, {selectTravelPurposeButton_});
    activate({
        selectTravelPurposeButton_->leading() == leading() + 10,
        selectTravelPurposeButton_->trailing() == trailing() - 10,
        selectTravelPurposeButton_->top() == titleLabel_->bottom(),
        selectTravelPurposeButton_->bottom() == bottom(),
        selectTravelPurposeButton_->height() >= 34,
    });
    titleLabel_->setFont(resvanaBodyLight());
    titleLabel_->setTextColor(resvanaGrayColor01());
    reloadLabels();
}

void TravelPurposeChoice::selectTravelPurposeButtonTapped()
{
    // The delegate is held weakly; once it is gone, a tap does nothing.
    if (!delegate_)
        return;
    delegate_->selectTravelPurposeButtonTapped(guarded(this, [this] { travelPurposeSelectionChanged(); }));
}

static QString textFor(TravelPurpose purpose)
{
    switch (purpose) {
    case TravelPurpose::Business: return translatedStringForTag("ios_business_booker");
    case TravelPurpose::Leisure: return translatedStringForTag("ios_leisure_booker");
    case TravelPurpose::NotGiven: break;
    }
    // Reached for NotGiven, where the button invites the user to choose instead of naming a
    // purpose.
    return translatedStringForTag("ios_bb_travel_purpose_explanation");
}

void TravelPurposeChoice::update()
{
    const bool isGiven = purpose() != TravelPurpose::NotGiven;
    // A given purpose stands out in bold, while the longer explanation gets a smaller font.
    const UIFont font = isGiven ? resvanaBoldSystemFourteen() : systemFontOfScaledSize(12, UIFontWeight::Medium);
    selectTravelPurposeButton_->setAttributedTitle(
        {textFor(purpose()), {.font = font, .color = resvanaBrightBlueColor()}});
}

void TravelPurposeChoice::reloadLabels()
{
    showTranslation(*titleLabel_, "ios_bb_travel_purpose_optional");
    alignContentToLeadingEdge(*selectTravelPurposeButton_);
    update();
}
