#pragma once

#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// The forecast for the property's city. It has no row if the weather isn't available.
class RZDestinationOSWeatherWidgetViewController : public RZDestinationOSWidgetController
{
public:
    explicit RZDestinationOSWeatherWidgetViewController(std::shared_ptr<RZCompletedResvana> resvana);

    QString entryPoint() const override { return "weather"; }
    void didSelectActionAtIndexPath(const IndexPath &) override { trackTap("weather"); }

private:
    void retrieveWeatherInfo();
    void showWeather(const std::vector<GuideWeatherDay> &days);
    // In the property's time zone.
    QDate today() const;

    RequestHandle request_;
};
