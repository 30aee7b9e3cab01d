#pragma once

#include <QString>

#include <memory>

class Hotel;
class Resvana;

// All facilities of a property, by group.
struct HotelFacilitiesRoute
{
    std::shared_ptr<Hotel> hotel;
    std::shared_ptr<Resvana> stay;
    QString title = {};
};

// What business travellers look for in a property: badges, reviews, amenities and fine print.
struct BusinessSummaryRoute
{
    std::shared_ptr<Hotel> hotel;
};

// The business amenities alone.
struct BusinessFacilitiesRoute
{
    std::shared_ptr<Hotel> hotel;
};
