#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"

#include <QHash>

// Alignment and direction options for the views in a format.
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
    // The default direction is leading to trailing.
    DirectionLeftToRight = 1 << 16,
    DirectionRightToLeft = 2 << 16,
};

using LayoutMetrics = QHash<QString, double>;
using LayoutViews = QHash<QString, LayoutItemPointer>;

// Parses a format such as "H:|-[title]-(>=8)-[price(80@750)]-margin-|". An invalid format returns no constraints and
// logs the position of the error.
LayoutConstraints constraintsWithVisualFormat(const QString &format, unsigned options, const LayoutMetrics &metrics,
                                              const LayoutViews &views);
