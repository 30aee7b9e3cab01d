/*
 * Shows a centred white message on a dark band that can't be selected; the text is set separately,
 * so one cell can take a new message at any time.
 */
#include "UI/Rooms/Cells/RZLessNumberOfGuestsPerRoomWarningCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZLessNumberOfGuestsPerRoomWarningCell::RZLessNumberOfGuestsPerRoomWarningCell(UITableViewCellStyle style,
                                                                               const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), label_(styledLabel(resvanaBody(), Qt::white, 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(resvanaNavyBlueColor());
    label_->setTextAlignment(TextAlignment::Center);
    // Pinned on all four sides, so the label's height plus 4 above and 4 below determines the
    // cell's height.
    addFillingSubview(*contentView(), label_, {4, 20, 4, 20});
}

void RZLessNumberOfGuestsPerRoomWarningCell::setMessage(const QString &message)
{
    label_->setText(message);
}
