/*
 * Connects a list of review photos to a thumbnail grid and to the full-screen gallery. The grid
 * shows cached images at once and fetches the others, with a spinner on each cell that waits. A
 * photo's position in the list serves as its cell index and as the index of a tap.
 */
#include "UI/Reviews/Cards/ReviewPhotos.h"

#include "Core/Reviews/Images/RZReviewPhotoLoader.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/PhotoStrips/RZImageGridView.h"
#include "UI/Photos/RZReviewPhotoImage.h"

void showReviewPhotos(RZImageGridView &grid, const std::vector<RZReviewPhoto> &photos, const QSizeF &itemSize,
                      RZReviewPhotoLoader &loader, const std::function<bool()> &isCurrent)
{
    // The loader is asked for pixels: 100 by 80 points at scale 2 become 200 by 160.
    const QSizeF pixels = itemSize * UIScreen::main().scale();
    for (int index = 0; index < std::ssize(photos); ++index) {
        const RZReviewPhoto &photo = photos[size_t(index)];
        const UIImage cached = loader.imageForReviewPhoto(photo, pixels);
        grid.setPhoto(cached, index);
        grid.setShowsActivityIndicator(cached.isNull(), index);
        if (!cached.isNull())
            continue;
        loader.fetchImageForReviewPhoto(photo, pixels, guarded(&grid, [=, &grid](const UIImage &image, const Error &) {
                                            // The grid may show another review by now, whose cell
                                            // at this index must stay untouched. The callback
                                            // holds its own copy of isCurrent.
                                            if (!isCurrent())
                                                return;
                                            grid.setPhoto(image, index);
                                            grid.setShowsActivityIndicator(false, index);
                                        }));
    }
}

void openReviewPhoto(UIViewController &from, const std::vector<RZReviewPhoto> &photos, int index)
{
    GalleryRoute gallery{.images = {}, .fullScreen = true, .hidesBottomBar = true};
    for (int i = 0; const RZReviewPhoto &photo : photos) {
        // Counts before the skip below, since the tapped index refers to the full list. With three
        // photos, the second lacking a URL, index 2 still selects the third, though the gallery
        // holds two.
        const bool isTapped = i++ == index;
        const QUrl url = photo.largestImageInfo().URL;
        if (url.isEmpty())
            continue;
        gallery.images.push_back(std::make_shared<RZReviewPhotoImage>(url));
        if (isTapped)
            gallery.selectedImage = gallery.images.back();
    }
    // Stays empty when the tapped photo has no URL or the index is out of range; then nothing
    // opens.
    if (gallery.selectedImage)
        open(from, gallery);
}
