/*
 * Fills a catalogue sheet with sample occupancy views and labels, so that their looks can be
 * compared side by side.
 */
#include "UI/Rooms/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Labels/FreeCancellationLabel.h"
#include "UI/Rooms/Labels/RZBorderedLabel.h"
#include "UI/Rooms/Labels/RZOccupancyWithChildrenView.h"

void showRoomViews(CatalogueSheet &sheet)
{
    sheet.card("Occupancy");
    // Only the first pair names its type, which the others take over. The samples include children
    // outnumbering adults and a group of 12.
    for (const auto &[adults, children] : {std::pair{2, 0}, {2, 2}, {3, 2}, {2, 4}, {12, 0}}) {
        const auto occupancy = std::make_shared<RZOccupancyWithChildrenView>();
        occupancy->setOccupancy(adults, children, false);
        sheet.addNamed(occupancyDescription(adults, children), occupancy);
    }

    sheet.card("Labels");
    sheet.addNamed("Badge", std::make_shared<FreeCancellationLabel>());
    const auto bordered = std::make_shared<RZBorderedLabel>();
    bordered->configure({"Domestic rate", {.font = resvanaBody()}}, 200, {4, 8, 4, 8}, 3);
    sheet.addNamed("Bordered", bordered);
}
