#pragma once

#include <QSizeF>

enum class UIUserInterfaceSizeClass { Unspecified, Compact, Regular };

// The size classes of a screen's environment.
struct UITraitCollection
{
    UIUserInterfaceSizeClass horizontalSizeClass = UIUserInterfaceSizeClass::Unspecified;
    UIUserInterfaceSizeClass verticalSizeClass = UIUserInterfaceSizeClass::Unspecified;

    // The traits for a window of this size.
    static UITraitCollection of(const QSizeF &size);

    bool isCompact() const { return horizontalSizeClass == UIUserInterfaceSizeClass::Compact; }
    friend bool operator==(const UITraitCollection &, const UITraitCollection &) = default;
};
