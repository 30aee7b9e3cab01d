#pragma once

#include "iPhoneUI/ViewControllers/Discovery/Views/DestinationCardCell.h"

class UISwitch;

// A favourite place, with whether the user has been there.
class FavoriteDestinationCell : public DestinationCardCell
{
public:
    explicit FavoriteDestinationCell(const QString &reuseIdentifier);
    void setVisited(bool isVisited);
    std::function<void(bool isVisited)> visitedChanged;

private:
    const std::shared_ptr<UISwitch> visited_;
    const std::shared_ptr<UILabel> title_;
};
