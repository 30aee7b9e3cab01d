#pragma once

#include "Core/DataModel/Hotel/HotelFollowUp.h"
#include "UI/Navigation/Router.h"

#include <QString>

#include <optional>

class Hotel;
class RZSearchOptions;

// A property's page.
struct HotelRoute
{
    std::shared_ptr<Hotel> hotel;
    QString reason;
    std::optional<int> listType = {};
};

// The page of a property that has to be downloaded first.
struct HotelWithIDRoute
{
    qint64 hotelID = 0;
    HotelFollowUp followUp = {};
};

// A property on a full-screen map.
struct HotelMapRoute
{
    std::shared_ptr<Hotel> hotel;
    // The search that the property card prices. Without it there is no card.
    std::shared_ptr<const RZSearchOptions> searchOptions = {};
    bool hidesBottomBar = false;
};

struct HotelReviewsRoute
{
    std::shared_ptr<Hotel> hotel;
    HotelReviewSelection upTo = {};
    bool isModal = false; // on a phone: presented with a close button and without the book button
};
