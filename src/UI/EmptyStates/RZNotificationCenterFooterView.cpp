/*
 * Styles a button as a white strip with a translated title and passes taps to the given handler.
 * It doesn't set its own height: whoever adds it has to constrain it to the constant.
 */
#include "UI/EmptyStates/RZNotificationCenterFooterView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZNotificationCenterFooterView::RZNotificationCenterFooterView(std::function<void()> tapHandler)
{
    setBackgroundColor(Qt::white);
    showTranslation(*this, "destos_notification_settings_title");
    setTitleColor(resvanaBrightBlueColor());
    setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    titleLabel()->setFont(resvanaSubtitle());
    onTap(std::move(tapHandler));
}
