#pragma once

#include "Platform/Controls/UILabel.h"

enum RUILabelStyle : unsigned {
    RUILabelStyleNone = 0,
    RUILabelStyleBodyEmphasis = 4,
    RUILabelStyleBody = 5,
    RUILabelStyleBodySmall = 6,
};

// The design system's label. It shows the name of its style until it has a text.
class RUILabel : public UILabel
{
public:
    explicit RUILabel(RUILabelStyle style = RUILabelStyleBody);

    RUILabelStyle labelStyle() const { return style_; }
    void setLabelStyle(RUILabelStyle style);
    // Overrides the style's colour; an invalid colour restores it.
    void setOverrideTextColor(const QColor &color);

private:
    QColor styleColor() const;

    RUILabelStyle style_;
    QColor overrideTextColor_;
};
