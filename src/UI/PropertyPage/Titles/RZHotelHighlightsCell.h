#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A speech bubble with a short word, followed by one line of text. Sizes itself.
class RZHotelHighlightsCell : public UITableViewCell
{
public:
    RZHotelHighlightsCell(const QString &bubble, const QString &details);
};
