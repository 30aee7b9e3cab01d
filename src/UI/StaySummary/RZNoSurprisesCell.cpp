/*
 * A table row with one green line of translated text at the trailing edge, padded more widely on a
 * tablet; everything is set up in the constructor and selecting the row has no visual effect.
 */
#include "UI/StaySummary/RZNoSurprisesCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/StaySummary/SummaryLabel.h"

RZNoSurprisesCell::RZNoSurprisesCell()
{
    const auto label =
        summaryLabel(translatedStringForTag("ios_youll_pay_what_you_see"), resvanaBodyMedium(), resvanaGreenColor());
    const UIEdgeInsets padding = Device::isTablet() ? UIEdgeInsets{10, 20, 10, 20} : UIEdgeInsets{4, 10, 4, 10};
    addFillingSubview(*contentView(), columnOf({label}, 0, UIStackViewAlignment::Trailing), padding);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}
