#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// Thanks the user for the rating.
class RZGuideLocationAlreadyRatedTableViewCell : public UITableViewCell
{
public:
    RZGuideLocationAlreadyRatedTableViewCell();
};
