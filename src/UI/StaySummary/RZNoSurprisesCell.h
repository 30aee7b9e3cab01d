#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Says that the price shown is the price to pay. Shown only in the catalogue.
class RZNoSurprisesCell : public UITableViewCell
{
public:
    RZNoSurprisesCell();
};
