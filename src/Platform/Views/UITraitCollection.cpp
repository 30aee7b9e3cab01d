#include "Platform/Views/UITraitCollection.h"

#include "Platform/Foundation/Device.h"

UITraitCollection UITraitCollection::of(const QSizeF &size)
{
    using enum UIUserInterfaceSizeClass;
    if (Device::isTablet())
        return {Regular, Regular};
    // Only the largest phones have regular width in landscape.
    return {size.width() >= 736 ? Regular : Compact, size.height() > size.width() ? Regular : Compact};
}
