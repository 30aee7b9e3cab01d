/*
 * Chooses the title by the experiment's variant; any variant except 1 and 2 gets the default
 * title.
 */
#include "UI/Guides/GuidesMenuTitle.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

TranslationTag guidesMenuTitle()
{
    switch (trackVariant("gta_highlight_offline_maps_in_menu")) {
    case 1: return "ios_drawer_travel_guides_maps"_tag;
    case 2: return "ios_guides_drawer_map_short"_tag;
    default: return "ios_drawer_your_travel_guides"_tag;
    }
}
