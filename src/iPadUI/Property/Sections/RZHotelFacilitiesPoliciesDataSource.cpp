/*
 * Shows the facilities and policies in one row whose height comes from the cell itself. The cell
 * is built in the constructor and kept as long as the section. An update fills it, it calls back
 * with the height it needs, and a changed height leads to a reload in which the table reads the
 * new value.
 */
#include "iPadUI/Property/Sections/RZHotelFacilitiesPoliciesDataSource.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "UI/PropertyPage/Description/OldHotelPoliciesCell.h"

RZHotelFacilitiesPoliciesDataSource::RZHotelFacilitiesPoliciesDataSource(
    std::shared_ptr<const HotelPageContext> context)
    : RZHotelDataSource(std::move(context)), oldPoliciesCell_(std::make_shared<OldHotelPoliciesCell>())
{
    // Until the right height is known the content can be taller than the row, and clipping keeps
    // it inside.
    oldPoliciesCell_->setClipsToBounds(true);
    oldPoliciesCell_->onRequiredHeight([this](double height) { cellRequiresHeight(height); });
}

void RZHotelFacilitiesPoliciesDataSource::loadContent()
{
    loadContentWithBlock([this](const std::shared_ptr<RZLoading> &loading) {
        loader_.loadFacilities(hotel(), resvana()->checkout(),
                               [loading](const Error &error) { loading->doneWithError(error); });
    });
}

void RZHotelFacilitiesPoliciesDataSource::resetContent()
{
    // Cancelled before the base class resets, so that an answer to the old request doesn't arrive
    // in a section that has started afresh.
    loader_.cancel();
    RZHotelDataSource::resetContent();
}

void RZHotelFacilitiesPoliciesDataSource::didUpdateHotel(RZDataSource &)
{
    oldPoliciesCell_->setupWithHotel(*hotel());
}

std::shared_ptr<UITableViewCell> RZHotelFacilitiesPoliciesDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                                     const IndexPath &)
{
    return oldPoliciesCell_;
}

// std::exchange stores the new height and returns the old one, so only a change leads to a reload.
// Starting from 432, a report of 600 stores 600 and reloads; if the reload makes the cell report
// 600 again, nothing more happens. Without the comparison, reports and reloads could follow each
// other endlessly.
void RZHotelFacilitiesPoliciesDataSource::cellRequiresHeight(double height)
{
    trackExposure("hp_webviews_height_rendering_fix_ipad");
    // The cell can report while the table is laying it out.
    if (std::exchange(oldPoliciesHeight_, height) != height)
        laterReload_ = Clock::after(0, [this] { notifyDidReloadData(); });
}
