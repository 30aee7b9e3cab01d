#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Thanks the user for the rating.
class RZGuideLocationAlreadyRatedTableViewCell : public UITableViewCell
{
public:
    RZGuideLocationAlreadyRatedTableViewCell();
};
