#include "UI/Payment/Controls/RZSecureZoneHeaderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

RZSecureZoneHeaderView::RZSecureZoneHeaderView() : messageLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor()))
{
    constexpr double iconSize = 20;
    const auto background = std::make_shared<UIImageView>(UIImage::named("BGD_topcellbig"));
    const auto lock = std::make_shared<UIImageView>(UIImage::named("SGN_lock"));
    const auto info = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    info->setTintColor(resvanaGrayColor01());
    messageLabel_->setShadowColor(Qt::white);
    messageLabel_->setShadowOffset({0, 1});
    messageLabel_->setMinimumScaleFactor(0.5);

    const auto row = rowOf({lock, messageLabel_, info}, 3, UIStackViewAlignment::Center);
    row->setUserInteractionEnabled(false);
    row->setAccessibilityElementsHidden(true);
    addFillingSubview(*this, background);
    addFillingSubview(*this, row, {0, 3, 0, 6});
    activate(
        {lock->width() == iconSize, lock->height() == iconSize, info->width() == iconSize, info->height() == iconSize});

    onTap(showSecureZoneMessage);
    showTranslation(*messageLabel_, "secure_zone_title");
}

void showSecureZoneMessage()
{
    showMessage(translatedStringForTag("secure_zone_message"), translatedStringForTag("secure_zone_title"));
}
