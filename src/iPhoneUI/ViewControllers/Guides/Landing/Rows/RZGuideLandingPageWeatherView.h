#pragma once

#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"
#include "Platform/Views/UIView.h"

#include <optional>

class UILabel;

// One day's weather: the day, an icon and the temperature.
class RZGuideLandingPageWeatherView : public UIView
{
public:
    RZGuideLandingPageWeatherView();

    // Empty without a day.
    void setDay(const std::optional<GuideWeatherDay> &day);

private:
    const std::shared_ptr<UILabel> attributedDayLabel_, weatherIcon_, temperatureLabel_;
};
