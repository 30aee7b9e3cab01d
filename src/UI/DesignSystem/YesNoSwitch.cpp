/*
 * Draws a track with a word in each half and a knob that covers one of them, and turns taps and
 * drags into an answer. on_ holds the answer and isKnobOn_ the side where the knob is shown;
 * during a drag they may differ. show() moves the knob and leaves the answer alone, while setOn()
 * stores the answer, calls show() and sends ValueChanged.
 */
#include "UI/DesignSystem/YesNoSwitch.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double rim = 2;

YesNoSwitch::YesNoSwitch(const QPointF &origin) : UIControl(QRectF(origin, size)), knob_(std::make_shared<CALayer>())
{
    layer()->setCornerRadius(size.height() / 2);
    onText_ = addText(translatedStringForTag("yes"), Qt::white, 0);
    offText_ = addText(translatedStringForTag("no"), resvanaGrayColor(), size.width() / 2);

    knob_->setBackgroundColor(Qt::white);
    knob_->setCornerRadius(size.height() / 2 - rim);
    knob_->setShadowOpacity(0.25);
    knob_->setShadowOffset({0, 1});
    knob_->setShadowRadius(1.5);
    layer()->addSublayer(knob_);
    show(false, false);
}

std::shared_ptr<UILabel> YesNoSwitch::addText(const QString &text, const QColor &color, double left)
{
    const auto label = std::make_shared<UILabel>(QRectF(left, 0, size.width() / 2, size.height()));
    label->setText(text);
    label->setTextColor(color);
    label->setFont(resvanaBoldParagraph());
    label->setTextAlignment(TextAlignment::Center);
    label->setMinimumScaleFactor(0.5);
    label->setIsAccessibilityElement(false);
    addSubview(label);
    return label;
}

void YesNoSwitch::setOn(bool on, bool animated)
{
    on_ = on;
    show(on, animated);
    sendActions(ValueChanged);
}

void YesNoSwitch::show(bool on, bool animated)
{
    isKnobOn_ = on;
    UIView::animate(animated ? 0.25 : 0, [this, on] {
        const double width = size.width() / 2 - rim;
        // On puts the knob over the right half, from 44.5 to 87, so the yes on the left can be
        // read. Off puts it from 2 to 44.5, over the yes.
        knob_->setFrame({on ? size.width() / 2 : rim, rim, width, size.height() - 2 * rim});
        setBackgroundColor(on ? resvanaBrightBlueColor() : resvanaGrayColor04());
    });
}

void YesNoSwitch::stateChanged()
{
    setAlpha(isEnabled() ? 1 : 0.5);
}

// Touches

bool YesNoSwitch::beginTracking(UITouch &)
{
    wasDragged_ = false;
    return true;
}

bool YesNoSwitch::continueTracking(UITouch &touch)
{
    // Near the middle the knob stays where it is.
    const double x = touch.locationIn(this).x() / size.width() - 0.5;
    // A touch at 70 of 89 gives 0.29 and moves the knob to yes; from about 27 to 62 nothing moves.
    if (std::abs(x) > 0.2 && (x > 0) != isKnobOn_) {
        wasDragged_ = true;
        show(x > 0, true);
    }
    return true;
}

void YesNoSwitch::endTracking(UITouch *touch)
{
    // Without a touch the old answer stands. After a drag the knob's side counts, wherever the
    // finger ends; a tap flips the answer if it ends inside.
    const bool on = !touch ? on_ : wasDragged_ ? isKnobOn_ : isTouchInside() ? !on_ : on_;
    // An unchanged answer still needs show(), to bring back a knob that was dragged away, but
    // sends no ValueChanged.
    on == on_ ? show(on, true) : setOn(on, true);
}

bool YesNoSwitch::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

// Assistive technology

bool YesNoSwitch::accessibilityActivate()
{
    if (isEnabled())
        setOn(!on_, true);
    return isEnabled();
}

QString YesNoSwitch::defaultAccessibilityValue() const
{
    return (on_ ? onText_ : offText_)->text();
}

unsigned YesNoSwitch::defaultAccessibilityTraits() const
{
    return UIControl::defaultAccessibilityTraits() | TraitSwitch | on_ * TraitSelected;
}
