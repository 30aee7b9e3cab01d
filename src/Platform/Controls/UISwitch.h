/*
 * Declares a switch whose setting, on_, is kept apart from the knob position shown while dragging.
 * Its size and knob width are fixed at construction, and the protected constructor lets a subclass
 * choose other dimensions.
 */
#pragma once

#include "Platform/Controls/UIControl.h"

// An on/off switch of fixed size. Subclasses can draw on the track, under the knob.
class UISwitch : public UIControl
{
public:
    explicit UISwitch(const QPointF &origin = {});
    const Fields &fields() const override;

    bool isOn() const { return on_; }
    void setOn(bool on) { setOn(on, false); }
    // The overload without animated forwards here, as do user choices, so overriding this one
    // catches them all.
    virtual void setOn(bool on, bool animated);
    void setOnTintColor(const QColor &color);

    void setEnabled(bool enabled) override;
    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override { show(); }
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    bool accessibilityActivate() override;

protected:
    UISwitch(const QPointF &origin, const QSizeF &size, double knobWidth);

    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    // Redraws because the knob is wider while highlighted.
    void stateChanged() override { showMoving(); }
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    void show();
    void showMoving();
    void choose(bool on);

    // Drawing and measuring use this and not the bounds, so a different frame doesn't scale the
    // switch.
    const QSizeF size_;
    const double knobWidth_;
    std::shared_ptr<CALayer> track_, knob_;
    QColor onTintColor_;
    bool on_ = false;
    // The knob's position during a drag.
    bool isKnobOn_ = false;
    // Set once the knob has changed sides during a touch, so that lifting the finger isn't taken
    // as a tap.
    bool wasDragged_ = false;
};
