#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row of a place's details.
struct PlaceRow
{
    std::shared_ptr<UITableViewCell> cell;
    std::function<void()> tapped = {}; // null if a tap has no effect
};
