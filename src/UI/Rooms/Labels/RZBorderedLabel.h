#pragma once

#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"

// A label with insets and a thin border. Its background is that of the text's first character.
class RZBorderedLabel : public RZInsetLabel
{
public:
    using RZInsetLabel::RZInsetLabel;

    // Also sizes the label.
    void configure(const AttributedString &text, double maximumWidth, const UIEdgeInsets &insets, double cornerRadius,
                   const QColor &borderColor = resvanaBrightBlueColor());
};
