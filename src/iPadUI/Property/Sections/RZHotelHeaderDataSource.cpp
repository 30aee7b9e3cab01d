/*
 * Supplies the header row and opens the map in a popover. The constructor builds the cell and
 * gives it the hotel, so the row has content before any request is answered; resets and updates
 * then hand it the current hotel again. A tap on the map link goes from the cell through the
 * callback to showOnMap(), and anchorForPopover() points the popover at that same link.
 */
#include "iPadUI/Property/Sections/RZHotelHeaderDataSource.h"

#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"
#include "UI/PropertyMap/HotelMapViewController.h"
#include "iPadUI/Property/Sections/RZHotelHeaderTableViewCell.h"

static const QString mapPopover = QStringLiteral("RZHotelShowOnMapPopover");

// The cell's callback uses `this`, so no tap may reach the cell once the section is gone. The
// `false` keeps the business logo hidden.
RZHotelHeaderDataSource::RZHotelHeaderDataSource(std::shared_ptr<const HotelPageContext> context)
    : RZHotelDataSource(std::move(context)),
      hotelHeaderCell_(std::make_shared<RZHotelHeaderTableViewCell>([this] { showOnMap(); }, false))
{
    hotelHeaderCell_->setHotel(hotel());
}

void RZHotelHeaderDataSource::resetContent()
{
    // The base class goes first, so that the cell is then given the hotel as it stands after the
    // reset.
    RZHotelDataSource::resetContent();
    hotelHeaderCell_->didUpdateHotel(hotel());
}

// The offers come with the translated address.
void RZHotelHeaderDataSource::didUpdateHotel(RZDataSource &)
{
    hotelHeaderCell_->didUpdateHotel(hotel());
}

std::optional<PopoverAnchor> RZHotelHeaderDataSource::anchorForPopover(const RZPopoverPresentationContext &context)
{
    // Popovers with other identifiers aren't presented from here, so they get no anchor.
    if (context.identifier() != mapPopover)
        return {};
    return PopoverAnchor{{0, 0}, hotelHeaderCell_->showOnMapView()};
}

std::shared_ptr<UITableViewCell> RZHotelHeaderDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                         const IndexPath &)
{
    return hotelHeaderCell_;
}

double RZHotelHeaderDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &)
{
    return fittingHeight(*hotelHeaderCell_, table);
}

void RZHotelHeaderDataSource::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &)
{
    hideSeparator(cell, table);
}

void RZHotelHeaderDataSource::showOnMap()
{
    trackPredefinedGoal("map_open_click_hp");
    // Search options may be missing, and orEmpty() lets the step be tracked all the same.
    trackBusinessFunnelStep("bbse_aa_hotel_map", orEmpty(HotelResults::instance().searchOptions()));
    const auto map = std::make_shared<HotelMapViewController>(hotel());
    map->hideBottomBar();
    map->setPreferredContentSize({500, 500});
    viewController().presentPopoverWithContext(RZPopoverPresentationContext::make(mapPopover, map));
}
