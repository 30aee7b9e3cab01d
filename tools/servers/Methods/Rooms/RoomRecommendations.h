#pragma once

#include <QVariantList>

#include <optional>
#include <vector>

class ServerCall;
struct RoomCombination;
struct RoomGuests;

// The guests that a call for rooms names; empty if it names none.
std::vector<RoomGuests> requestedGuests(const ServerCall &call);
// The "room_recommendation" of a property.
QVariantList roomRecommendations(const std::optional<RoomCombination> &combination);
