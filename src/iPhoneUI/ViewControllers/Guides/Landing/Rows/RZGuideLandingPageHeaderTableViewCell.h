#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Greets the traveller, above three large buttons.
class RZGuideLandingPageHeaderTableViewCell : public UITableViewCell
{
public:
    struct Actions
    {
        std::function<void()> landmarksTapped, secretsTapped, offlineMapsTapped;
    };

    RZGuideLandingPageHeaderTableViewCell(const CityGuide &guide, const Actions &actions);
};
