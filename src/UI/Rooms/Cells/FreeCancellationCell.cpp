/*
 * Shows a styled text of any length in a cell that can't be selected and grows with its label.
 */
#include "UI/Rooms/Cells/FreeCancellationCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"

FreeCancellationCell::FreeCancellationCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(std::make_shared<UILabel>())
{
    constexpr double minimumHeight = 44;
    constexpr UIEdgeInsets insets{10, 15, 10, 15};
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    titleLabel_->setNumberOfLines(0);
    addFillingSubview(*contentView(), titleLabel_, insets);
    // The label gets at least 44 - 10 - 10 = 24, which together with the insets makes the cell 44
    // high.
    activate({titleLabel_->height() >= minimumHeight - insets.top - insets.bottom});
}

void FreeCancellationCell::setAttributedTitle(const AttributedString &title)
{
    titleLabel_->setAttributedText(title);
}
