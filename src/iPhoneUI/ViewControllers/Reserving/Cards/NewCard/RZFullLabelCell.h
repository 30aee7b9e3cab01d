#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row of running text. Self-sizing. Shown only in the catalogue.
class RZFullLabelCell : public UITableViewCell
{
public:
    explicit RZFullLabelCell(const QString &text);
};
