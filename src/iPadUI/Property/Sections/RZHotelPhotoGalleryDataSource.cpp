/*
 * Loads the gallery photos, shows them as a strip in one row and opens the full-screen viewer at
 * the tapped photo. The row is built only on this section's own update and is dropped by a reset.
 * The viewer reports back through the two dismiss methods: one moves the strip to the photo with
 * the given index, the other scrolls the page to the rooms.
 */
#include "iPadUI/Property/Sections/RZHotelPhotoGalleryDataSource.h"

#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/Router.h"
#include "UI/PhotoStrips/PhotoThumbnailsView.h"
#include "iPadUI/Property/PhotoViewer/FullScreenPhotoViewController.h"

void RZHotelPhotoGalleryDataSource::loadContent()
{
    loadContentWithRequest(galleryPhotosRequest({hotel()->hotel_id}),
                           fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos);
}

void RZHotelPhotoGalleryDataSource::resetContent()
{
    RZHotelDataSource::resetContent();
    cell_ = nullptr;
    photoThumbnailsView_ = nullptr;
}

void RZHotelPhotoGalleryDataSource::didUpdateHotel(RZDataSource &sender)
{
    // Updates sent by other sections are ignored. Rebuilding the strip for each of them would
    // throw away its scroll position.
    if (&sender == this)
        makeCell();
}

void RZHotelPhotoGalleryDataSource::makeCell()
{
    const std::vector<PhotoURL> photos = FullScreenPhotoViewController::thumbnailsOf(*hotel());
    // With no photos no cell is made, so after a reset the row count stays 0.
    if (photos.empty())
        return;
    photoThumbnailsView_ = std::make_shared<PhotoThumbnailsView>();
    photoThumbnailsView_->showIndexes = true;
    photoThumbnailsView_->setDelegate(this);
    photoThumbnailsView_->setPhotoURLs(photos);
    // A new strip may log its first swipe again.
    didScrollPhotos_ = false;

    cell_ = std::make_shared<UITableViewCell>();
    cell_->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell_->setIsAccessibilityElement(false);
    addFillingSubview(*cell_->contentView(), photoThumbnailsView_);
}

int RZHotelPhotoGalleryDataSource::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return cell_ ? 1 : 0;
}

std::shared_ptr<UITableViewCell> RZHotelPhotoGalleryDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                               const IndexPath &)
{
    return cell_;
}

void RZHotelPhotoGalleryDataSource::tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell,
                                                             const IndexPath &)
{
    hideSeparator(cell, table);
}

// The strip was filled from thumbnailsOf(), the list that the viewer's start index refers to, so
// the index is passed on without conversion.
void RZHotelPhotoGalleryDataSource::didSelectHotelPhotoView(UIView &, int index)
{
    trackBusinessFunnelStep("bbse_aa_hotel_gallery", orEmpty(HotelResults::instance().searchOptions()));
    presentScreen(viewController().screen(),
                  [&] { return std::make_shared<FullScreenPhotoViewController>(hotel(), index, this); });
}

void RZHotelPhotoGalleryDataSource::didScrollPhotoThumbnailsView()
{
    // std::exchange returns the old flag: the first scroll gets false and logs the event, later
    // ones get true and don't, until makeCell() clears the flag.
    if (!std::exchange(didScrollPhotos_, true))
        EventLog::skrell("user_swiped_hotel_photo_browser_ipad");
}

void RZHotelPhotoGalleryDataSource::dismissAndShowPhotoAtIndex(int index)
{
    // A reset while the viewer is open leaves no strip to move.
    if (photoThumbnailsView_)
        photoThumbnailsView_->setSelectedIndex(index);
}

void RZHotelPhotoGalleryDataSource::dismissAndScrollToRooms()
{
    // The viewer calls this before it starts to close, so the scroll is put off by 0.2 seconds.
    // The rooms are read when the timer fires, not when the button is tapped, so a list loaded in
    // between is used. If there are none, a null room is passed.
    scrollToRooms_ = Clock::after(0.2, [this] {
        const RZRoomBlocks &rooms = hotel()->rooms();
        viewController().scrollToRoom(rooms.empty() ? nullptr : rooms.front().get(), true, {});
    });
}
