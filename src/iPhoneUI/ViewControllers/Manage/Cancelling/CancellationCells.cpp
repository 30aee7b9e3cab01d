/*
 * Builds the rows that the cancellation screens share: a padded paragraph that wraps, and a fee
 * row based on the common change cell.
 */
#include "iPhoneUI/ViewControllers/Manage/Cancelling/CancellationCells.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTextTableViewCell::RZTextTableViewCell(const QString &text)
{
    const auto label = styledLabel(text, resvanaSubtitle(), resvanaGrayColor01(), 0);
    addFillingSubview(*contentView(), label, {12, 15, 12, 15});
}

std::shared_ptr<RZManageResvanaChangeCell> cancellationFeeCell(const QString &name, double fee, const QString &currency)
{
    // Zero and negative fees both count as free, so a fee of 0 gives the translated "free" text in
    // green, and 12.50 gives a formatted price in red.
    const bool isFree = fee <= 0;
    auto cell =
        std::make_shared<RZManageResvanaChangeCell>(name,
                                                    isFree ? translatedStringForTag("pb_ios_free_cancellation")
                                                           : formatPriceWithConversion(CurrencyCode(currency), fee));
    cell->nameLabel().setFont(resvanaSystemFourteen());
    cell->valueLabel().setFont(resvanaSystemFourteen());
    // Set on the value alone, because setColor would tint the name too.
    cell->valueLabel().setTextColor(isFree ? resvanaGreenColor() : resvanaRedColor());
    return cell;
}
