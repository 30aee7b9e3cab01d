#pragma once

#include <memory>

class UICollectionViewFlowLayout;

// The horizontal margin of a month's columns.
inline constexpr double calendarMargin = 20;

// A flow layout with no minimum spacing between items.
std::shared_ptr<UICollectionViewFlowLayout> calendarCollectionViewFlowLayout();
