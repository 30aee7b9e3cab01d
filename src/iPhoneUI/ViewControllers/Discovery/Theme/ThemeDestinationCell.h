#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/DestinationCardCell.h"

class Location;

// A place of a theme, with what travellers recommend it for.
class ThemeDestinationCell : public DestinationCardCell
{
public:
    using DestinationCardCell::DestinationCardCell;
    void showEndorsements(const RZJSONDestinationInfo &destination, const QString &name);
};
