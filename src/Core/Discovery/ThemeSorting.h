#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"

// The theme's destinations in the order of one of its sort options. Destinations without the field come last.
RZJSONList<RZJSONDestinationInfo> sortedDestinations(const RZJSONThemeDetails &theme, const QString &sortKey);

// What a destination shows of the field that it is sorted by; the text is empty if there is nothing to show.
// Temperatures and prices are in the user's unit and currency.
QString sortingFieldText(const RZJSONDestinationInfo &destination, const QString &sortKey);
