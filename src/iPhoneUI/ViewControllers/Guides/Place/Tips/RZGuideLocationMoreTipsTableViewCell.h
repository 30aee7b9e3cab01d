#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Opens the list of all tips for a place.
class RZGuideLocationMoreTipsTableViewCell : public UITableViewCell
{
public:
    RZGuideLocationMoreTipsTableViewCell();
};
