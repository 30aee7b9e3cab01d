#include "UI/EmptyStates/RZNotificationCenterFooterView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZNotificationCenterFooterView::RZNotificationCenterFooterView(std::function<void()> tapHandler)
{
    setBackgroundColor(Qt::white);
    setTitle(translatedStringForTag("destos_notification_settings_title"));
    setTitleColor(resvanaBrightBlueColor());
    setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    titleLabel()->setFont(resvanaSubtitle());
    onTap(std::move(tapHandler));
}
