/*
 * Registers a catalogue page that shows transport rows filled with sample routes.
 * installUITransport hands showTransportRoutes to the registry as a callback, which fills the
 * sheet it is given.
 */
#include "Core/DataModel/Transport/RZHotelTransportRoute.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Transport/RZHotelTransportInfoRouteCell.h"

static void showTransportRoutes(CatalogueSheet &sheet)
{
    // One sample has a fare and the other has none, so both forms of the row appear.
    const RZHotelTransportRoute routes[]{
        {RZHotelTransportType::Metro, "Metro", "Take the red line and change once.", Price{2, CurrencyCode("EUR")}, 6,
         35},
        {RZHotelTransportType::Walk, "On foot", "Follow the avenue uphill.", std::nullopt, 0, 12},
    };
    constexpr double narrowestCard = 256;
    sheet.card("Routes to a property");
    for (const RZHotelTransportRoute &route : routes) {
        const auto cell = std::make_shared<RZHotelTransportInfoRouteCell>();
        cell->configure(route);
        // Measured after configure, since the texts decide the height.
        sheet.add(cell, cell->systemLayoutSizeFitting({narrowestCard, 0}, UILayoutPriorityRequired).height());
    }
}

void installUITransport(FeatureRegistry &app)
{
    app.addCataloguePage({"Transport", "Rows that describe the way to a property", showTransportRoutes});
}
