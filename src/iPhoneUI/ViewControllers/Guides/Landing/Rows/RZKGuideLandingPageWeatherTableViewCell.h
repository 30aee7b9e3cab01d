#pragma once

#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZGuideLandingPageWeatherView;
class UIActivityIndicatorView;

// The forecast for up to five days, with a spinner until it has arrived.
class RZKGuideLandingPageWeatherTableViewCell : public UITableViewCell
{
public:
    RZKGuideLandingPageWeatherTableViewCell();

    // Fewer days are shown in the middle.
    void setWeatherData(const std::vector<GuideWeatherDay> &days);

private:
    std::vector<std::shared_ptr<RZGuideLandingPageWeatherView>> weatherViews_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
};
