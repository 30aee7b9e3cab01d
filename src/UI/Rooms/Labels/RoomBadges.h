#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"

class Hotel;
class RZRoomBlock;

// An offer's badges for business travellers. Each hides itself where it doesn't apply.

class BonusPointsLabel : public RZInsetLabel
{
public:
    BonusPointsLabel();
    void show(const RZRoomBlock &room, TravelPurpose purpose);
};

class BudgetConformityLabel : public RZInsetLabel
{
public:
    BudgetConformityLabel();
    void show(const RZRoomBlock &room, const Hotel &hotel);
};
