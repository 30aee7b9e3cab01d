/*
 * Builds a cell with a green icon at the leading edge and, beside it, a column with a green title
 * above a green subtitle. The constructor sets up fonts, colours and layout once; the texts are
 * then set through the label accessors.
 */
#include "UI/Presentation/Cells/RZGreenTextCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGreenTextCell::RZGreenTextCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), greenTitleLabel_(std::make_shared<UILabel>()),
      greenSubtitleLabel_(std::make_shared<UILabel>()),
      iconLabel_(labelWithCustomFont(resvanaFontWithSize(24), "ricon-check-alt", resvanaGreenColor()))
{
    greenTitleLabel_->setFont(resvanaHeader2());
    greenSubtitleLabel_->setFont(resvanaBody());
    for (const auto &label : {greenTitleLabel_, greenSubtitleLabel_}) {
        label->setTextColor(resvanaGreenColor());
        label->setNumberOfLines(0);
    }
    // This column alone is tied to the top and bottom of the content view, so the wrapped texts
    // decide the cell's height. The icon is only centred and adds nothing to it.
    const auto texts = columnOf({greenTitleLabel_, greenSubtitleLabel_}, 2);
    addConstrainedSubviews(*contentView(), {iconLabel_, texts});
    constexpr double margin = 15, marginAbove = 10;
    // The column has no width of its own, only edges, so the icon must hold its width for the
    // split between the two to be definite.
    keepNaturalWidth(*iconLabel_);
    activate({
        iconLabel_->leading() == contentView()->leading() + margin,
        iconLabel_->centerY() == contentView()->centerY(),
        texts->leading() == iconLabel_->trailing() + margin,
        texts->trailing() == contentView()->trailing() - margin,
        texts->top() == contentView()->top() + marginAbove,
        texts->bottom() == contentView()->bottom() - marginAbove,
    });
}
