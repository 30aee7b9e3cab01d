#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QStringList>

// Texts in a view that say more than can be read. Afterwards the labels take as many lines as they need.
inline QStringList cutOffTexts(UIView &view)
{
    QStringList texts;
    enumerateSubviews(view, [&](UIView &view) {
        auto *label = dynamic_cast<UILabel *>(&view);
        if (!label || label->text().isEmpty() || label->minimumScaleFactor() < 1)
            return;
        const QSizeF room = label->bounds().size();
        label->setNumberOfLines(0);
        if (label->sizeThatFits({room.width(), 10000}).height() > room.height() + 1)
            texts << label->text();
    });
    return texts;
}
