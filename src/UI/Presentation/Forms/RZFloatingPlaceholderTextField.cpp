/*
 * Keeps a second label in step with the placeholder and raises it above the field once there is
 * text. Layout compares whether there is text with the last known state and animates the label
 * only when this changes. Placeholder, alignment and colour changes are passed on to the label,
 * whose colour depends on whether the field is being edited.
 */
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextField.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double textMargin = 5;

RZFloatingPlaceholderTextField::RZFloatingPlaceholderTextField(const QRectF &frame)
    : UITextField(frame), floatingLabel_(std::make_shared<UILabel>())
{
    floatingLabel_->setFont(resvanaBodyBold());
    floatingLabel_->setMinimumScaleFactor(0.7);
    // Hidden through its alpha instead of setHidden(), so that it can fade in.
    floatingLabel_->setAlpha(0);
    floatingLabel_->setUserInteractionEnabled(false);
    floatingLabel_->setIsAccessibilityElement(false);
    addSubview(floatingLabel_);
    showColor();
}

void RZFloatingPlaceholderTextField::setFloatingLabelFont(const UIFont &font)
{
    floatingLabel_->setFont(font);
    setNeedsLayout();
}

void RZFloatingPlaceholderTextField::setFloatingLabelActiveTextColor(const QColor &color)
{
    activeColor_ = color;
    showColor();
}

void RZFloatingPlaceholderTextField::setFloatingLabelInactiveTextColor(const QColor &color)
{
    inactiveColor_ = color;
    showColor();
}

void RZFloatingPlaceholderTextField::showColor()
{
    const QColor &color = isFirstResponder() ? activeColor_ : inactiveColor_;
    // A default QColor is invalid, so colours that were never set follow the tint.
    floatingLabel_->setTextColor(color.isValid() ? color : tintColor());
}

void RZFloatingPlaceholderTextField::setPlaceholderColor(const QColor &color)
{
    placeholderColor_ = color;
    // Setting the same string again rebuilds it with the new colour.
    setPlaceholder(placeholder());
}

void RZFloatingPlaceholderTextField::setPlaceholder(const QString &placeholder)
{
    setAttributedPlaceholder({placeholder, {.color = placeholderColor_}});
}

void RZFloatingPlaceholderTextField::setAttributedPlaceholder(const AttributedString &placeholder)
{
    UITextField::setAttributedPlaceholder(placeholder);
    floatingLabel_->setText(placeholder.string());
}

void RZFloatingPlaceholderTextField::setTextAlignment(TextAlignment alignment)
{
    UITextField::setTextAlignment(alignment);
    floatingLabel_->setTextAlignment(alignment);
}

QRectF RZFloatingPlaceholderTextField::textRectForBounds(const QRectF &bounds) const
{
    return UITextField::textRectForBounds(inset(bounds, textMargin, 0));
}

void RZFloatingPlaceholderTextField::layoutSubviews()
{
    UITextField::layoutSubviews();
    const bool isRaised = hasText();
    // Without a change of state the label is only placed anew, so resizing starts no animation
    // here.
    if (std::exchange(isRaised_, isRaised) == isRaised)
        return placeFloatingLabel();
    // Text set while the field isn't being edited moves the label at once.
    UIView::animate(isFirstResponder() ? 0.3 : 0, [this] { placeFloatingLabel(); });
}

void RZFloatingPlaceholderTextField::placeFloatingLabel()
{
    const double line = floatingLabel_->font().lineHeight();
    // A line height of 20 gives a top of -24, which leaves 4 between the label, 20 high, and the
    // field.
    const double top = isRaised_ ? -std::ceil(line * 1.2) : 0;
    floatingLabel_->setFrame({textMargin, top, bounds().width() - 2 * textMargin, std::ceil(line)});
    floatingLabel_->setAlpha(isRaised_);
}

void RZFloatingPlaceholderTextField::didBeginEditing()
{
    showColor();
    UITextField::didBeginEditing();
}

void RZFloatingPlaceholderTextField::didEndEditing()
{
    showColor();
    UITextField::didEndEditing();
}
