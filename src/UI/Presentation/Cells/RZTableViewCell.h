/*
 * Adds a shortcut for showing the disclosure arrow to the platform's cell, whose constructors it
 * inherits.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// The application's standard cell.
class RZTableViewCell : public UITableViewCell
{
public:
    using UITableViewCell::UITableViewCell;

    void installDisclosureIndicator() { setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator); }
};
