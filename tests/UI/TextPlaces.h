#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/ViewUtilities/ViewTree.h"

#include <QMap>

// The visible texts in a view, with their font sizes and frames in the window.
inline QMap<QString, QString> textPlaces(UIView &view)
{
    QMap<QString, QString> places;
    const auto look = [&](UIView &view) {
        const auto *label = dynamic_cast<UILabel *>(&view);
        if (!label || label->text().isEmpty())
            return;
        const QRectF frame = label->convertRectTo(label->bounds(), nullptr);
        places[label->text()] += QStringLiteral("%1 pt at %2, %3, %4 x %5; ")
                                     .arg(label->font().pointSize())
                                     .arg(frame.x())
                                     .arg(frame.y())
                                     .arg(frame.width())
                                     .arg(frame.height());
    };
    enumerateSubviews(view, look, [](const UIView &view) { return !view.isHidden() && view.alpha() > 0; });
    return places;
}

// One line for each text that is in both maps, but in another size or place.
inline QStringList movedTexts(const QMap<QString, QString> &before, const QMap<QString, QString> &after)
{
    QStringList moved;
    for (const auto &[text, place] : before.asKeyValueRange()) {
        if (after.contains(text) && after[text] != place)
            moved << QStringLiteral("%1: %2instead of %3").arg(text, place, after[text]);
    }
    return moved;
}
