#pragma once

#include "Platform/Scrolling/Tables/UITableViewHeaderFooterView.h"

// Where a journey starts and ends. Self-sizing.
class RZHotelTransportInfoSectionHeaderView : public UITableViewHeaderFooterView
{
public:
    RZHotelTransportInfoSectionHeaderView(const QString &startPoint, const QString &endPoint);
};
