/*
 * Places a text above a centred button, and works out the height of that arrangement without
 * creating a view. The constructor's constraints and heightForTableWidth use the same constants,
 * so a change to the vertical layout has to be made in both.
 */
#include "iPhoneUI/ViewControllers/SignIn/Facebook/ProfileView_FacebookConnect.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TextMeasurement.h"

static constexpr double connectMargin = 20, connectGap = 15, connectButtonHeight = 44;

ProfileView_FacebookConnect::ProfileView_FacebookConnect()
    : textLabel_(styledLabel(resvanaOnlineButton(), resvanaNavyBlueColor(), 10)),
      btnConnect_(std::make_shared<RUIButton>())
{
    btnConnect_->setTintColor(facebookLogoColor());
    addConstrainedSubviews(*this, {textLabel_, btnConnect_});
    // No constraint ties the button to the bottom edge, so the view's height has to come from
    // outside, by way of heightForTableWidth.
    activate({
        textLabel_->top() == top() + connectMargin,
        textLabel_->leading() == leading() + connectMargin,
        textLabel_->trailing() == trailing() - connectMargin,
        btnConnect_->top() == textLabel_->bottom() + connectGap,
        btnConnect_->centerX() == centerX(),
        btnConnect_->height() == connectButtonHeight,
        btnConnect_->width() <= width() - 2 * connectMargin,
    });
    showTranslation(*textLabel_, "fb_link_text");
    showTranslation(*btnConnect_, "fb_connect_with_facebook");
}

double ProfileView_FacebookConnect::heightForTableWidth(double width)
{
    const AttributedString text(translatedStringForTag("fb_link_text"), {.font = resvanaOnlineButton()});
    // The text may grow downwards without limit, but loses a margin on both sides. At a width of
    // 320 it gets 280; if it then measures 39.4, the result is 40 + 40 + 15 + 44 = 139.
    const QSizeF available(width - 2 * connectMargin, std::numeric_limits<double>::max());
    return std::ceil(sizeConstrainedToSize(text, available).height()) + 2 * connectMargin + connectGap
        + connectButtonHeight;
}

void ProfileView_FacebookConnect::setCommandConnect(std::function<void()> command)
{
    // Clearing the earlier actions makes a second call replace the command.
    btnConnect_->removeActions(TouchUpInside);
    btnConnect_->onTap(std::move(command));
}

void ProfileView_FacebookConnect::setTextAlignment(TextAlignment alignment)
{
    textLabel_->setTextAlignment(alignment);
}
