#pragma once

#include "Platform/Controls/UILabel.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"

// A multi-line label for a shipped layout, whose text is bound to the key path.
inline std::shared_ptr<UILabel> boundLabel(const QString &keyPath, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(font, color, 0);
    declareBinding(*label, "textKeypath", keyPath);
    return label;
}
