#pragma once

#include "Platform/Controls/UILabel.h"

// The heading of a group of cards: an optional greeting and the number of stays.
class UpcomingResvanasTitleView : public UILabel
{
public:
    UpcomingResvanasTitleView(int numberOfStays, bool isCurrent, const QString &userName);
};
