#pragma once

#include "Core/Guides/Content/GuideContent.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A way to get around the city, with the web pages of those who provide it.
class GuideTransportTableViewCell : public UITableViewCell
{
public:
    explicit GuideTransportTableViewCell(const GuideTransport &transport);
};
