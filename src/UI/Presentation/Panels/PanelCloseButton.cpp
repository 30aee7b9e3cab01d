/*
 * Makes a close button from the font, symbol and tint that the popups use. The caller adds the tap
 * action and the position.
 */
#include "UI/Presentation/Panels/PanelCloseButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/IconButton.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"

std::shared_ptr<UIButton> panelCloseButton()
{
    auto button = buttonWithCustomFont(RZPopupConstants::closeButtonFont(), RZPopupConstants::closeButtonString(),
                                       RZPopupConstants::viewTint());
    // Without this, the automatic constraints would conflict with the caller's.
    button->setTranslatesAutoresizingMaskIntoConstraints(false);
    // Gives screen readers a word instead of the icon symbol, in the language current at creation.
    button->setAccessibilityLabel(translatedStringForTag("ios_misc_close"));
    return button;
}
