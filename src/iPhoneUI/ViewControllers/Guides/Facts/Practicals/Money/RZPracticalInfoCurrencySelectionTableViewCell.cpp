/*
 * Shows a currency's code and name side by side. The layout is fixed in the constructor, and
 * show() only replaces the two texts, so a cell can be reused for another row.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoCurrencySelectionTableViewCell.h"

#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZPracticalInfoCurrencySelectionTableViewCell::RZPracticalInfoCurrencySelectionTableViewCell(
    UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), codeLabel_(styledLabel(resvanaHeading1(), resvanaBrightBlueColor())),
      nameLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor()))
{
    constexpr double margin = 16, codeWidth = 64;
    addFillingSubview(*contentView(), rowOf({codeLabel_, nameLabel_}, 8), {0, margin, 0, margin});
    // With the same code width in each cell, the names line up from row to row.
    activate({codeLabel_->width() == codeWidth});
}

// Sets both labels each time, so that nothing of the former row is left in a reused cell.
void RZPracticalInfoCurrencySelectionTableViewCell::show(const GuideExchangeRate &rate)
{
    codeLabel_->setText(rate.currency.code());
    nameLabel_->setText(rate.name);
}
