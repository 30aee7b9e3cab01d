/*
 * Keeps the colours and the font of a badge that is drawn as a single picture. The base class
 * stores the number and calls showValue, which here just requests a layout; the drawing reads the
 * number back through badgeValue. As there is no label inside, the view itself is the
 * accessibility element and speaks the number.
 */
#pragma once

#include "Platform/Text/UIFont.h"
#include "UI/DesignSystem/Badges/NumericBadgeIndicator.h"

// A single-colour capsule. If no text colour is set, the digits are cut out.
class MonochromicBadgeIndicator : public NumericBadgeIndicator
{
public:
    MonochromicBadgeIndicator();

    const QColor &fillColor() const { return fillColor_; }
    void setFillColor(const QColor &color);
    const QColor &textColor() const { return textColor_; }
    void setTextColor(const QColor &color);
    const UIFont &valueFont() const { return valueFont_; }
    void setValueFont(const UIFont &font);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void showValue() override { setNeedsLayout(); }
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override { return QString::number(badgeValue()); }
    unsigned defaultAccessibilityTraits() const override { return TraitStaticText; }

private:
    QColor fillColor_;
    QColor textColor_;
    UIFont valueFont_;
};
