/*
 * Base for tablet journeys: switches to the tablet after the common setup and before a test
 * launches.
 */
#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "Journeys/Journey.h"

class TabletJourney : public Journey
{
protected:
    void SetUp() override
    {
        Journey::SetUp();
        useTablet();
    }

    static auto destinationField() { return button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")); }
};
