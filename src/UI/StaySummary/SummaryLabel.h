#pragma once

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// A label that wraps, and that takes no space in a stack view while it has no text.
inline std::shared_ptr<UILabel> summaryLabel(const QString &text, const UIFont &font,
                                             const QColor &color = resvanaNavyBlueColor())
{
    auto label = styledLabel(text, font, color, 0);
    label->setHidden(text.isEmpty());
    return label;
}
