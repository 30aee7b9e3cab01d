#pragma once

#include <QVariant>

class WorldAtlas;
struct WorldProperty;

// The "localized_hotel_info" of a reservation: the name and address as people on the spot write them.
QVariantMap localizedHotelInfo(const WorldProperty &property, const WorldAtlas &atlas);
