#include "UI/ProfileFields/Cells/RZUserProfileFloatingLabelTextFieldCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"

static double heightOfTitle()
{
    return std::ceil(1.2 * resvanaBodySmall().lineHeight());
}

static double heightOfField()
{
    return std::ceil(resvanaSubtitle().lineHeight()) + 6;
}

RZUserProfileFloatingLabelTextFieldCell::RZUserProfileFloatingLabelTextFieldCell(UITableViewCellStyle style,
                                                                                 const QString &reuseIdentifier)
    : RZUserProfileTextFieldCell(style, reuseIdentifier),
      inputTextField_(std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>())
{
    inputTextField_->setFont(resvanaSubtitle());
    inputTextField_->setFloatingLabelFont(resvanaBodySmall());
    inputTextField_->setAutocorrectionType(UITextAutocorrectionType::No);
    addConstrainedSubviews(*contentView(), {inputTextField_});
    constexpr double margin = 10; // the text starts further in, with that of other rows
    activate({
        inputTextField_->leading() == contentView()->leading() + margin,
        inputTextField_->trailing() == contentView()->trailing() - margin,
        inputTextField_->height() == heightOfField(),
        inputTextField_->centerY() == contentView()->centerY() + heightOfTitle() / 2,
    });
}

QString RZUserProfileFloatingLabelTextFieldCell::title() const
{
    return inputTextField_->placeholder();
}

void RZUserProfileFloatingLabelTextFieldCell::setTitle(const QString &title)
{
    inputTextField_->setPlaceholder(title);
}

UITextField &RZUserProfileFloatingLabelTextFieldCell::textField() const
{
    return *inputTextField_;
}

void RZUserProfileFloatingLabelTextFieldCell::showPalette(const RZUserProfilePalette &palette)
{
    RZUserProfileTextFieldCell::showPalette(palette);
    inputTextField_->setFloatingLabelActiveTextColor(palette.fieldTitleColor);
    inputTextField_->setFloatingLabelInactiveTextColor(palette.fieldTitleColor);
    inputTextField_->setPlaceholderColor(palette.fieldPlaceholderColor);
    inputTextField_->setTextColor(palette.fieldTextColor);
}

QSizeF RZUserProfileFloatingLabelTextFieldCell::systemLayoutSizeFitting(const QSizeF &target, float, float)
{
    constexpr double space = 8;
    const double least = palette() ? palette()->fieldCellHeight : 0;
    return {target.width(), std::max(least, heightOfTitle() + heightOfField() + space)};
}
