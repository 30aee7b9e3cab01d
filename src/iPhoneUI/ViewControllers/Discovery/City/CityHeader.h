#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

class Location;
class PlacePhotoView;
class UIImageView;
class UILabel;

// A city's photo, by day or by night as it is there now, with its name and weather.
class CityHeader : public RZResizableTableHeaderView
{
public:
    // The photo is looked up if it is empty.
    CityHeader(const Location &city, const QUrl &photo);
    void show(const RZJSONDestinationDetails &details);
    void showWeather(const RZJSONDestinationWeather &weather);

private:
    const std::shared_ptr<PlacePhotoView> photo_;
    const std::shared_ptr<UILabel> name_, tagline_, temperature_;
    const std::shared_ptr<UIImageView> weather_;
    const std::shared_ptr<UIView> now_;
};
