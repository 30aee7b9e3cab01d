#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QStringList>

// Texts in a view that say more than can be read. Afterwards the labels take as many lines as they need.
inline QStringList cutOffTexts(UIView &view)
{
    QStringList texts;
    const auto look = [&](UIView &view) {
        auto *label = dynamic_cast<UILabel *>(&view);
        if (!label || label->text().isEmpty() || label->minimumScaleFactor() < 1)
            return;
        const QSizeF room = label->bounds().size();
        label->setNumberOfLines(0);
        const double missing = label->sizeThatFits({room.width(), 0}).height() - room.height();
        if (missing > label->font().lineHeight() / 2) // the space around the letters may be less than usual
            texts << label->text();
    };
    enumerateSubviews(view, look, [](const UIView &view) { return !view.isHidden(); });
    return texts;
}
