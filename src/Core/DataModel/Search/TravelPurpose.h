/*
 * Defines the purpose of a trip and converts it to and from the server's words. Matching is exact,
 * so "Business" or an unknown name gives NotGiven.
 */
#pragma once

#include <QString>

// The values are persisted.
enum class TravelPurpose { NotGiven, Business, Leisure };

// Server names; NotGiven has none.
inline QString travelPurposeToString(TravelPurpose purpose)
{
    return purpose == TravelPurpose::Business ? "business" : purpose == TravelPurpose::Leisure ? "leisure" : "";
}

inline TravelPurpose travelPurposeFromString(const QString &name)
{
    return name == u"business" ? TravelPurpose::Business
        : name == u"leisure"   ? TravelPurpose::Leisure
                               : TravelPurpose::NotGiven;
}
