#pragma once

#include "Core/DataModel/Rooms/RZRoomRecommendation.h"

#include <set>

enum class SmokingPreference { None, NonSmoking, Smoking };

// One selected room and its form data.
struct BookedRoomInstance
{
    QString roomBlockId; // of its offer
    QString guestName, guestEmail;
    QString description; // of its beds; only for a stored reservation
    SmokingPreference smokingPreference = SmokingPreference::None;
    int numberOfGuests = 0;
    std::optional<size_t> preferredBedConfigurationIndex; // index into the offer's configurations
    bool cancelled = false;
    std::set<QString> activeAddonIdentifiers;

    void activateExtraBedsAndBabyCotsFromRecommendation(const RZRoomRecommendation &recommendation);

    friend bool operator==(const BookedRoomInstance &, const BookedRoomInstance &) = default;
};
