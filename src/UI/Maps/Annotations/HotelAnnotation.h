#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/MapView/MKPointAnnotation.h"

// A property on a map. The coordinate follows the property.
class HotelAnnotation : public MKAnnotation
{
public:
    // The property must not be null. By default, its name and address are the title and the subtitle.
    explicit HotelAnnotation(const std::shared_ptr<Hotel> &hotel);
    HotelAnnotation(std::shared_ptr<Hotel> hotel, QString title, QString subtitle = {});

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    CLLocationCoordinate2D coordinate() const override { return hotel_->location; }
    QString title() const override { return title_; }
    QString subtitle() const override { return subtitle_; }
    void setSubtitle(const QString &subtitle) { change("subtitle", subtitle_, subtitle); }

    // Whether the property is one of the filtered search results.
    bool isRelevant() const { return isRelevant_; }
    void setIsRelevant(bool isRelevant) { isRelevant_ = isRelevant; }

private:
    const std::shared_ptr<Hotel> hotel_;
    const QString title_;
    QString subtitle_;
    bool isRelevant_ = false;
};

using HotelAnnotations = std::vector<std::shared_ptr<HotelAnnotation>>;

// One annotation for each property, in order. Reuses the earlier annotation of the same Hotel object, so that its pin
// can stay on the map; a property that was downloaded again gets a new one.
HotelAnnotations annotationsForHotels(const std::vector<std::shared_ptr<Hotel>> &hotels,
                                      const HotelAnnotations &earlier);
