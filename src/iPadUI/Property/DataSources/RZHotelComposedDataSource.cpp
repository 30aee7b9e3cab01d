/*
 * Relays messages through a tree of data sources. On the way down, children that don't implement
 * RZHotelDataSourceComposing are skipped, and a nested container repeats the call for its own
 * children. On the way up, reports keep their original sender.
 */
#include "iPadUI/Property/DataSources/RZHotelComposedDataSource.h"

void RZHotelComposedDataSource::didUpdateHotel(RZDataSource &sender)
{
    for (const auto &child : dataSources()) {
        if (auto *section = dynamic_cast<RZHotelDataSourceComposing *>(child.get()))
            section->didUpdateHotel(sender);
    }
}

void RZHotelComposedDataSource::invalidateLayout()
{
    for (const auto &child : dataSources()) {
        if (auto *section = dynamic_cast<RZHotelDataSourceComposing *>(child.get()))
            section->invalidateLayout();
    }
}

std::optional<PopoverAnchor> RZHotelComposedDataSource::anchorForPopover(const RZPopoverPresentationContext &context)
{
    for (const auto &child : dataSources()) {
        auto *section = dynamic_cast<RZHotelDataSourceComposing *>(child.get());
        if (auto anchor = section ? section->anchorForPopover(context) : std::nullopt) {
            // The child counts rows from its own start. Each container on the way up translates
            // once: section 0 of a child whose sections begin at 3 becomes section 3.
            anchor->row = mappingForDataSource(*child)->globalIndexPathForLocalIndexPath(anchor->row);
            return anchor;
        }
    }
    return {};
}

void RZHotelComposedDataSource::hotelDataSourceDidChangeHotel(RZDataSource &sender)
{
    // Null if the delegate doesn't implement the hotel interface; the report then ends here.
    if (auto *delegate = hotelDelegate())
        delegate->hotelDataSourceDidChangeHotel(sender);
}

void RZHotelComposedDataSource::hotelDataSourceDidChangeResvana()
{
    if (auto *delegate = hotelDelegate())
        delegate->hotelDataSourceDidChangeResvana();
}
