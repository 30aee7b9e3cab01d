#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row of running text. Self-sizing.
class RZFullLabelCell : public UITableViewCell
{
public:
    explicit RZFullLabelCell(const QString &text);
};
