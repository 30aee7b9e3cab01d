/*
 * Combines two system buttons and a divider into one control. A tap or an accessibility adjustment
 * goes to count(), which works out the next value and passes it to choose(). showValue() then
 * matters for the buttons alone: it enables those that can still change the value.
 */
#include "Platform/Controls/UIStepper.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"

static constexpr QSizeF stepperSize(94, 29);

UIStepper::UIStepper(const QPointF &origin)
    : ValueControl({origin, stepperSize}, 100), less_(std::make_shared<UIButton>(UIButtonType::System)),
      more_(std::make_shared<UIButton>(UIButtonType::System)), divider_(std::make_shared<CALayer>())
{
    layer()->setCornerRadius(4);
    layer()->setBorderWidth(1);
    less_->setTitle(QStringLiteral("\u2212"));
    more_->setTitle(QStringLiteral("+"));
    less_->onTap([this] { count(-1); });
    more_->onTap([this] { count(1); });
    for (const auto &button : {less_, more_}) {
        button->titleLabel()->setFont(UIFont::systemFont(22));
        // Hidden so that the buttons aren't offered separately beside the adjustable stepper.
        button->setAccessibilityElementsHidden(true); // the stepper itself is the accessibility element
        button->setIsAccessibilityElement(false);
        addSubview(button);
    }
    layer()->addSublayer(divider_);
    UIStepper::tintColorDidChange();
    UIStepper::showValue();
}

void UIStepper::setWraps(bool wraps)
{
    wraps_ = wraps;
    showValue();
}

void UIStepper::count(int change)
{
    const double lowest = minimumValue(), highest = maximumValue(), next = value() + change;
    // With wrapping and a range of 0 to 10, 10 + 1 goes to 0 and 0 - 1 goes to 10. Without it,
    // next is passed on even if it lies outside the range.
    choose(wraps_ && next > highest ? lowest : wraps_ && next < lowest ? highest : next);
}

void UIStepper::showValue()
{
    // When wrapping, a limit is no dead end, so both buttons stay enabled there.
    less_->setEnabled(isEnabled() && (wraps_ || value() > minimumValue()));
    more_->setEnabled(isEnabled() && (wraps_ || value() < maximumValue()));
}

void UIStepper::tintColorDidChange()
{
    layer()->setBorderColor(tintColor());
    divider_->setBackgroundColor(tintColor());
}

void UIStepper::layoutSubviews()
{
    const double half = bounds().width() / 2, height = bounds().height();
    // The buttons swap halves from right to left, while the divider stays in the middle.
    less_->setFrame({isRightToLeft() ? half : 0, 0, half, height});
    more_->setFrame({isRightToLeft() ? 0 : half, 0, half, height});
    divider_->setFrame({half - 0.5, 0, 1, height});
}

QSizeF UIStepper::intrinsicContentSize() const
{
    return stepperSize;
}

QString UIStepper::defaultAccessibilityValue() const
{
    return QString::number(value());
}
