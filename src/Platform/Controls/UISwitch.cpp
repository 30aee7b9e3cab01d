/*
 * Draws a switch from two layers, a track and a knob, and tracks taps and drags on it. The setting
 * itself is on_, while isKnobOn_ is what show() draws; they can differ during a drag and are
 * brought together again by setOn(). User input ends in choose(), which sends ValueChanged if the
 * setting really changed, whereas setOn() alone sends no such event.
 */
#include "Platform/Controls/UISwitch.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/UITouch.h"
#include "Platform/Views/UIApplication.h"

static constexpr QSizeF switchSize(51, 31);
static constexpr double knobRim = 1.5;
static constexpr double pressedKnobExtra = 7;
static const QColor switchedOnColor(76, 217, 100);
static const QColor switchedOffColor(229, 229, 229);

// The knob is 31 - 2 * 1.5 = 28 wide, the same as its height, which makes it round.
UISwitch::UISwitch(const QPointF &origin) : UISwitch(origin, switchSize, switchSize.height() - 2 * knobRim) {}

UISwitch::UISwitch(const QPointF &origin, const QSizeF &size, double knobWidth)
    : UIControl(QRectF(origin, size)), size_(size), knobWidth_(knobWidth), track_(std::make_shared<CALayer>()),
      knob_(std::make_shared<CALayer>())
{
    layer()->addSublayer(track_);
    layer()->addSublayer(knob_);
    track_->setFrame(bounds());
    track_->setCornerRadius(size.height() / 2);
    knob_->setCornerRadius(size.height() / 2 - knobRim);
    // Keeps the knob above content that a subclass adds over the track.
    knob_->setZPosition(1);
    knob_->setBackgroundColor(Qt::white);
    knob_->setShadowOpacity(0.25);
    knob_->setShadowOffset({0, 2.5});
    knob_->setShadowRadius(2);
    // Keeps constraint layout from stretching the switch, whose drawing uses the fixed size_.
    setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Vertical);
    show();
}

const Fields &UISwitch::fields() const
{
    static const Fields table = UIControl::fields().with({
        property("on", &UISwitch::isOn, static_cast<void (UISwitch::*)(bool)>(&UISwitch::setOn)),
    });
    return table;
}

void UISwitch::setOn(bool on, bool animated)
{
    // Set along with on_, so that a position left over from a drag is dropped.
    isKnobOn_ = on;
    change("on", on_, on);
    animated ? showMoving() : show();
}

void UISwitch::setOnTintColor(const QColor &color)
{
    onTintColor_ = color;
    show();
}

void UISwitch::show()
{
    const QColor color = onTintColor_.isValid() ? onTintColor_ : switchedOnColor;
    track_->setBackgroundColor(isKnobOn_ ? color : QColor(Qt::white));
    track_->setBorderColor(isKnobOn_ ? color : switchedOffColor);
    track_->setBorderWidth(knobRim);
    const double width = knobWidth_ + (isHighlighted() ? pressedKnobExtra : 0);
    // On is at the right, or at the left in a right-to-left layout; comparing the two flags with
    // != covers both.
    const bool isAtRight = isKnobOn_ != isRightToLeft();
    // A pressed knob grows towards the middle, as its outer edge keeps its distance from the rim.
    // For the standard size, left is 51 - 1.5 - 28 = 21.5 when on, and 14.5 when pressed.
    const double left = isAtRight ? size_.width() - knobRim - width : knobRim;
    knob_->setFrame({left, knobRim, width, size_.height() - 2 * knobRim});
}

void UISwitch::showMoving()
{
    UIView::animate(0.25, [this] { show(); });
}

void UISwitch::setEnabled(bool enabled)
{
    UIControl::setEnabled(enabled);
    setAlpha(enabled ? 1 : 0.5);
}

// Touches

bool UISwitch::beginTracking(UITouch &)
{
    wasDragged_ = false;
    return true;
}

bool UISwitch::continueTracking(UITouch &touch)
{
    // Near the middle the knob stays where it is.
    const double x = touch.locationIn(this).x() / size_.width();
    const bool isOverOn = (x > 0.5) != isRightToLeft();
    // The knob moves once the finger is more than 0.2 of the width from the middle. At 51 wide
    // that means below 15.3 or above 35.7, which keeps it from flickering between the sides.
    if (std::abs(x - 0.5) > 0.2 && isOverOn != isKnobOn_) {
        isKnobOn_ = isOverOn;
        wasDragged_ = true;
        showMoving();
    }
    return true;
}

// A null touch puts the knob back to the current setting. After a drag the knob's side counts, so
// dragging away and back changes nothing; without one, lifting the finger inside toggles the
// switch.
void UISwitch::endTracking(UITouch *touch)
{
    if (!touch)
        setOn(on_, true);
    else
        choose(wasDragged_ ? isKnobOn_ : isTouchInside() ? !on_ : on_);
}

void UISwitch::choose(bool on)
{
    // Compared before setOn(), which overwrites on_.
    const bool isNew = on != on_;
    setOn(on, true);
    if (isNew)
        sendActions(ValueChanged);
}

bool UISwitch::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

// Size and accessibility

QSizeF UISwitch::intrinsicContentSize() const
{
    return size_;
}

QSizeF UISwitch::sizeThatFits(const QSizeF &) const
{
    return size_;
}

bool UISwitch::accessibilityActivate()
{
    if (isEnabled())
        choose(!on_);
    // Reports whether the activation was handled, so a disabled switch returns false.
    return isEnabled();
}

QString UISwitch::defaultAccessibilityValue() const
{
    return UIApplication::shared().systemText(on_ ? "On" : "Off");
}

unsigned UISwitch::defaultAccessibilityTraits() const
{
    return UIControl::defaultAccessibilityTraits() | TraitSwitch | on_ * TraitSelected;
}
