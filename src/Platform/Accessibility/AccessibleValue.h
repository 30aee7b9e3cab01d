#pragma once

#include "Platform/Views/UIView.h"

#include <QAccessible>

// The value of a slider, wheel or counter, as a number for assistive technology.
class AccessibleValue : public QAccessibleValueInterface
{
public:
    explicit AccessibleValue(UIView &view) : view_(&view) {}

    // The number in a text such as "€ 1,200" or "40%", if it has one.
    static std::optional<double> numberIn(const QString &text);

    QVariant currentValue() const override;
    // Steps as far as the control allows.
    void setCurrentValue(const QVariant &value) override;
    // The controls only know texts and steps.
    QVariant maximumValue() const override { return {}; }
    QVariant minimumValue() const override { return {}; }
    QVariant minimumStepSize() const override { return {}; }

private:
    Weak<UIView> view_;
};
