#pragma once

#include <QVariantList>

#include <optional>
#include <vector>

class ServerCall;
struct RoomCombination;
struct WorldOffer;
struct WorldProperty;

// The cheapest rooms for the guests that a call names, on the terms that it asks for if there are any. None if the
// guests don't fit in what is left.
std::optional<RoomCombination> recommendedRooms(const std::vector<WorldOffer> &offers, const WorldProperty &property,
                                                int nights, const ServerCall &call);
// The "room_recommendation" of a property.
QVariantList roomRecommendations(const std::optional<RoomCombination> &combination);
