#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// The application's usual row.
class RZTableViewCell : public UITableViewCell
{
public:
    using UITableViewCell::UITableViewCell;

    void installDisclosureIndicator() { setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator); }
};
