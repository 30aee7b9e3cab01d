#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QStringList>

// Returns the truncated texts in a view. As a side effect, it removes the labels' line limits.
inline QStringList cutOffTexts(UIView &view)
{
    QStringList texts;
    const auto look = [&](UIView &view) {
        auto *label = dynamic_cast<UILabel *>(&view);
        if (!label || label->text().isEmpty() || label->minimumScaleFactor() < 1)
            return;
        const QSizeF room = label->bounds().size();
        label->setNumberOfLines(0);
        const double width = room.width() + 1 / UIScreen::main().scale(); // a label can paint a pixel beyond its frame
        const double missing = label->sizeThatFits({width, 0}).height() - room.height();
        if (missing > label->font().lineHeight() / 2) // tolerate slightly reduced leading
            texts << label->text();
    };
    enumerateSubviews(view, look, [](const UIView &view) { return !view.isHidden(); });
    return texts;
}
