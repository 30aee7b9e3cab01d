/*
 * Lays out a row from left to right, or mirrored, as an icon tile, a name above a subtitle, and a
 * value, inside one horizontal stack. The constructor builds all four labels and hides the tile,
 * the subtitle and an empty value, so that the stack gives their space to the rest. The setters
 * then fill in the optional parts, and disclosureCell combines them into a row that leads to
 * another screen.
 */
#include "iPhoneUI/ViewControllers/Manage/Base/RZManageResvanaChangeCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZManageResvanaChangeCell::RZManageResvanaChangeCell(const QString &name, const QString &value)
    : iconLabel_(labelWithCustomFont(resvanaFontWithSize(16), {}, Qt::white)),
      nameLabel_(styledLabel(systemFontOfScaledSize(16), resvanaNavyBlueColor(), 0)),
      subtitleLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      valueLabel_(styledLabel(systemFontOfScaledSize(16), resvanaGrayColor01(), 0))
{
    constexpr double tileSide = 27, minimumHeight = 48;
    iconLabel_->setTextAlignment(TextAlignment::Center);
    iconLabel_->layer()->setCornerRadius(6);
    iconLabel_->setClipsToBounds(true);
    iconLabel_->setHidden(true);
    nameLabel_->setText(name);
    subtitleLabel_->setHidden(true);
    valueLabel_->setText(value);
    valueLabel_->setTextAlignment(trailingAlignment(*this));
    valueLabel_->setHidden(value.isEmpty());
    // The value keeps to the width of its text, and the names take what is left. Its resistance is
    // one step above the usual high priority, so when both texts are long the name wraps first.
    valueLabel_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    valueLabel_->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh + 1,
                                                         UILayoutConstraintAxis::Horizontal);

    const auto row =
        rowOf({iconLabel_, columnOf({nameLabel_, subtitleLabel_}, 2), valueLabel_}, 12, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {10, 15, 10, 15});
    // The value may take at most 60% of the width, such as 240 of 400 points, which leaves room
    // for the name. The insets above and below add 20 to the row, so a minimum of 48 for the cell
    // means 48 - 20 = 28 for the row, just enough for the 27-point tile.
    activate({
        iconLabel_->width() == tileSide,
        iconLabel_->height() == tileSide,
        valueLabel_->width() <= contentView()->width() * 0.6,
        row->height() >= minimumHeight - 20,
    });
}

void RZManageResvanaChangeCell::setColor(const QColor &color)
{
    nameLabel_->setTextColor(color);
    valueLabel_->setTextColor(color);
}

void RZManageResvanaChangeCell::setIcon(QChar glyph, const QColor &tileColor)
{
    iconLabel_->setText(glyph);
    iconLabel_->setBackgroundColor(tileColor);
    iconLabel_->setHidden(false);
}

void RZManageResvanaChangeCell::setSubtitle(const QString &text)
{
    showOrHide(*subtitleLabel_, text);
}

std::shared_ptr<RZManageResvanaChangeCell> disclosureCell(const QString &name, QChar glyph)
{
    auto cell = std::make_shared<RZManageResvanaChangeCell>(name);
    cell->setIcon(glyph, resvanaNavyBlueColor());
    cell->installDisclosureIndicator();
    return cell;
}
