/*
 * Turns a hotel's lists of photo URLs into gallery images, one for each pair from pairPhotos() and
 * in the same order.
 */
#include "UI/Photos/GalleryImages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Photos/PhotoPair.h"
#include "UI/Photos/RZGURLImage.h"

static RZGImages imagesForPairs(const std::vector<PhotoPair> &photos)
{
    RZGImages images;
    for (const auto &[small, large] : photos) {
        const auto image = std::make_shared<RZGURLImage>(large.URL, small.URL);
        // The small photo's info is used only if the large one has none.
        image->setInfo(large.info ? large.info : small.info);
        images.push_back(image);
    }
    return images;
}

RZGImages imagesForHotel(const Hotel &hotel)
{
    return imagesForPairs(pairPhotos(hotel.pictureFullURLs, hotel.pictureHighResURLs));
}

RZGImages reviewImagesForHotel(const Hotel &hotel)
{
    return imagesForPairs(pairPhotos(hotel.reviewPictureFullURLs, hotel.reviewPictureHighResURLs));
}
