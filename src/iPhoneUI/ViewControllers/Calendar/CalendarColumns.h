#pragma once

#include <memory>

class UICollectionViewFlowLayout;

// The columns of a month stand this far from the sides.
inline constexpr double calendarMargin = 20;

// Nothing between items but what it takes to fill a line.
std::shared_ptr<UICollectionViewFlowLayout> calendarCollectionViewFlowLayout();
