#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/MapView/MKAnnotationView.h"

class Hotel;

// How properties and clusters look on all results maps.

inline constexpr size_t numberedPinCount = 10;

struct HotelPin
{
    UIImage image;
    QString number = {};
    bool standsOut = false; // numbered or on a wishlist
};

// A search result. `index` is its position in the list, if it is listed.
HotelPin resultPin(const Hotel &hotel, std::optional<size_t> index, bool isSelected);
// A property that was downloaded for the visible area only.
HotelPin areaPin(const Hotel &hotel, bool isSelected);
// Whether the property has a loyalty deal or freebies for the signed-in user.
bool isLumaroOfferForUser(const Hotel &hotel);

enum class ClusterPinKind { District, City };

void showPin(MKAnnotationView &view, const HotelPin &pin);
void showClusterPin(MKAnnotationView &view, ClusterPinKind kind, size_t count);
// Added to the view on first use.
UILabel &pinLabel(MKAnnotationView &view);
