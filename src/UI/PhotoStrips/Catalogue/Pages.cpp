/*
 * Fills a catalogue sheet with three cards that show the same ten bundled pictures as a thumbnail
 * strip, a grid and a pager.
 */
#include "UI/PhotoStrips/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/PhotoStrips/PhotoCollectionView.h"
#include "UI/PhotoStrips/PhotoPagingView.h"
#include "UI/PhotoStrips/PhotoThumbnailsView.h"

void showPhotoStrips(CatalogueSheet &sheet)
{
    // The first URL must differ from the rest, because the thumbnail strip drops later copies of
    // its first photo: ten equal URLs would leave it with one.
    std::vector<PhotoURL> photos(10, {.URL = QUrl("bundle://placeholderroomsnew2")});
    photos.front().URL = QUrl("bundle://placeholderroomsnew1");

    const auto strip = std::make_shared<PhotoThumbnailsView>();
    strip->showIndexes = strip->showSelection = true;
    strip->setPhotoURLs(photos);
    sheet.card("Thumbnails");
    sheet.add(strip, 150);

    const auto grid = std::make_shared<PhotoCollectionView>();
    grid->showIndexes = true;
    grid->setPhotoURLs(photos);
    sheet.card("Grid");
    sheet.add(grid, 150);

    const auto pager = std::make_shared<PhotoPagingView>(QRectF(), photos);
    pager->setScalePhotosToFill(true);
    sheet.card("Pager");
    sheet.add(pager, 180);
}
