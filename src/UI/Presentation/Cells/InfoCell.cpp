/*
 * Shows a label with any number of lines whose text is blue, or white on blue while the cell is
 * highlighted. The label isn't kept in a field: setHighlighted() finds it by its tag, so the tag
 * must stay unique within the cell.
 */
#include "UI/Presentation/Cells/InfoCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

InfoCell::InfoCell(UITableViewCellStyle style, const QString &reuseIdentifier) : UITableViewCell(style, reuseIdentifier)
{
    const auto background = std::make_shared<UIView>();
    background->setBackgroundColor(resvanaBrightBlueColor());
    setSelectedBackgroundView(background);
    const auto label = std::make_shared<UILabel>();
    label->setTag(labelTag);
    label->setFont(resvanaBoldBubble());
    label->setNumberOfLines(0);
    addFillingSubview(*contentView(), label, {10, 15, 10, 15});
    // Gives the new label its normal colours, which are set nowhere else.
    InfoCell::setHighlighted(false);
}

void InfoCell::setHighlighted(bool highlighted, bool animated)
{
    UITableViewCell::setHighlighted(highlighted, animated);
    if (auto *label = dynamic_cast<UILabel *>(viewWithTag(labelTag))) {
        label->setTextColor(highlighted ? Qt::white : resvanaBrightBlueColor());
        label->setShadowColor(highlighted ? Qt::transparent : Qt::white);
    }
}
