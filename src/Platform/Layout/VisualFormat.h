#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"

#include <QHash>

// What the views named in a format have in common besides standing in a row.
enum NSLayoutFormatOptions : unsigned {
    AlignAllLeft = 1 << int(NSLayoutAttribute::Left),
    AlignAllRight = 1 << int(NSLayoutAttribute::Right),
    AlignAllTop = 1 << int(NSLayoutAttribute::Top),
    AlignAllBottom = 1 << int(NSLayoutAttribute::Bottom),
    AlignAllLeading = 1 << int(NSLayoutAttribute::Leading),
    AlignAllTrailing = 1 << int(NSLayoutAttribute::Trailing),
    AlignAllCenterX = 1 << int(NSLayoutAttribute::CenterX),
    AlignAllCenterY = 1 << int(NSLayoutAttribute::CenterY),
    AlignAllLastBaseline = 1 << int(NSLayoutAttribute::LastBaseline),
    AlignAllFirstBaseline = 1 << int(NSLayoutAttribute::FirstBaseline),
    // A row runs from the leading edge to the trailing one unless it says otherwise.
    DirectionLeftToRight = 1 << 16,
    DirectionRightToLeft = 2 << 16,
};

using LayoutMetrics = QHash<QString, double>;
using LayoutViews = QHash<QString, LayoutItemPointer>;

// The constraints that a picture in characters stands for: "H:|-[title]-(>=8)-[price(80@750)]-margin-|". A format that
// can't be read gives none, and is logged with the place where it goes wrong.
LayoutConstraints constraintsWithVisualFormat(const QString &format, unsigned options, const LayoutMetrics &metrics,
                                              const LayoutViews &views);
