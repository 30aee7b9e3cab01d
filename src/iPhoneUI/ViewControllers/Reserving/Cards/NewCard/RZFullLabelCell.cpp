/*
 * Fills a table cell with one label. The margins of 15 on all sides tie the cell's height to the
 * text, which lets the row size itself.
 */
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZFullLabelCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZFullLabelCell::RZFullLabelCell(const QString &text)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto label = styledLabel(text, resvanaBodyBold(), resvanaNavyBlueColor03(), 0);
    addFillingSubview(*contentView(), label, {15, 15, 15, 15});
}
