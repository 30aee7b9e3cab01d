#include "UI/Payment/Controls/WhatsThisButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The images are as tall as the button, with transparent space above and below the outline.
static UIImage whatsThisBackground(const QString &name)
{
    return UIImage::named(name).resizable({20, 32, 0, 20}, UIImageResizingMode::Stretch).flippedForRightToLeft();
}

WhatsThisButton::WhatsThisButton()
{
    constexpr unsigned pressedWhileSelected = StateHighlighted | StateSelected;
    constexpr double iconWidth = 28, endPadding = 12;
    setContentEdgeInsets(isRightToLeft() ? UIEdgeInsets{0, endPadding, 0, iconWidth}
                                         : UIEdgeInsets{0, iconWidth, 0, endPadding});
    titleLabel()->setFont(resvanaBodySmallerLight());
    setTitle(translatedStringForTag("whats_this"));
    setTitleColor(resvanaBrightBlueColor());
    setTitleColor(Qt::white, pressedWhileSelected);
    setBackgroundImage(whatsThisBackground("cvc_button"));
    setBackgroundImage(whatsThisBackground("cvc_button_selected"), pressedWhileSelected);
}

QSizeF WhatsThisButton::intrinsicContentSize() const
{
    return {UIButton::intrinsicContentSize().width(), 44};
}
