#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A text on a card. Several of them can form one continuous card.
class RZPracticalInfoDetailTableViewCell : public UITableViewCell
{
public:
    enum class RoundingStyle { Alone, First, Middle, Last };

    RZPracticalInfoDetailTableViewCell(const QString &text, RoundingStyle roundingStyle);
};
