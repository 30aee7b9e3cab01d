/*
 * Connects the strip and the viewer by being the delegate of both: a tap travels from the strip to
 * the viewer, and the index of a photo travels back when the viewer closes. The cell and its strip
 * are made together and cleared together, and the cell alone decides whether the row exists.
 */
#pragma once

#include "UI/PhotoStrips/PhotoThumbnailsViewDelegate.h"
#include "iPadUI/Property/DataSources/RZHotelDataSource.h"
#include "iPadUI/Property/PhotoViewer/FullScreenPhotoViewControllerDelegate.h"

class PhotoThumbnailsView;

// The page's strip of photos, which opens the full-screen viewer.
class RZHotelPhotoGalleryDataSource : public RZHotelDataSource,
                                      public PhotoThumbnailsViewDelegate,
                                      public FullScreenPhotoViewControllerDelegate
{
public:
    using RZHotelDataSource::RZHotelDataSource;

    void loadContent() override;
    void resetContent() override;
    void didUpdateHotel(RZDataSource &sender) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;
    // Fixed, so the row doesn't change its size as pictures arrive.
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override { return 200; }
    void tableViewWillDisplayCell(UITableView &table, UITableViewCell &cell, const IndexPath &) override;

private:
    void makeCell();

    void didSelectHotelPhotoView(UIView &, int index) override;
    void didScrollPhotoThumbnailsView() override;
    void dismissAndShowPhotoAtIndex(int index) override;
    void dismissAndScrollToRooms() override;

    std::shared_ptr<UITableViewCell> cell_; // null without photos
    // The strip inside cell_, set and cleared along with it. It is kept here so that the viewer's
    // index can be handed to it directly.
    std::shared_ptr<PhotoThumbnailsView> photoThumbnailsView_;
    // Limits the swipe event to one for each strip.
    bool didScrollPhotos_ = false;
    // The scroll that waits for the viewer to close. Its callback uses `this`, so it must not
    // outlive the section.
    Subscription scrollToRooms_;
};
