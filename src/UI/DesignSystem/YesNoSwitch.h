#pragma once

#include "Platform/Controls/UIControl.h"

class UILabel;

// A switch that says yes or no on its track. ValueChanged is sent whenever its state is set, by a finger or in code.
class YesNoSwitch : public UIControl
{
public:
    static constexpr QSizeF size{89, 27};

    explicit YesNoSwitch(const QPointF &origin = {});

    bool isOn() const { return on_; }
    void setOn(bool on, bool animated = false);

    QSizeF intrinsicContentSize() const override { return size; }
    QSizeF sizeThatFits(const QSizeF &) const override { return size; }
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    bool accessibilityActivate() override;

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    void stateChanged() override;
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    std::shared_ptr<UILabel> addText(const QString &text, const QColor &color, double left);
    void show(bool on, bool animated);

    std::shared_ptr<UILabel> onText_, offText_;
    std::shared_ptr<CALayer> knob_;
    bool on_ = false;
    // Where the finger has brought the knob.
    bool isKnobOn_ = false;
    bool wasDragged_ = false;
};
