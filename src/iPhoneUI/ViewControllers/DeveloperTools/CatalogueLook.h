#pragma once

#include <QColor>

// The colours in which the catalogue shows what it has.
namespace CatalogueLook {
inline constexpr QColor navy{0, 53, 128};
inline constexpr QColor blue{8, 150, 255};
inline constexpr QColor yellow{254, 186, 2};
inline constexpr QColor green{85, 175, 50};
inline constexpr QColor ink{62, 72, 83};
inline constexpr QColor grey{124, 144, 166};
inline constexpr QColor mist{242, 244, 246};
}
