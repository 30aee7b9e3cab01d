#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// What guides offer, as pages that scroll sideways, with a close button.
class CityGuideListInspirationCell : public UITableViewCell
{
public:
    static constexpr double rowHeight = 145;

    explicit CityGuideListInspirationCell(std::function<void()> closeTapped);

protected:
    // The parts are elements of their own.
    bool isElementByDefault() const override { return false; }
};
