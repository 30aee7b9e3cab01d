#pragma once

#include <QSizeF>

enum class UIUserInterfaceSizeClass { Unspecified, Compact, Regular };

// What the space that a screen has is like.
struct UITraitCollection
{
    UIUserInterfaceSizeClass horizontalSizeClass = UIUserInterfaceSizeClass::Unspecified;
    UIUserInterfaceSizeClass verticalSizeClass = UIUserInterfaceSizeClass::Unspecified;

    // Of a window of this size.
    static UITraitCollection of(const QSizeF &size);

    bool isCompact() const { return horizontalSizeClass == UIUserInterfaceSizeClass::Compact; }
    friend bool operator==(const UITraitCollection &, const UITraitCollection &) = default;
};
