#pragma once

#include <QString>

// With the numbers that records know them by.
enum class TravelPurpose { NotGiven, Business, Leisure };

// As the server names them; NotGiven has no name.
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
