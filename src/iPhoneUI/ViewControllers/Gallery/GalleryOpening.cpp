/*
 * Opens the thumbnails gallery for two kinds of route. Each handler first checks that the screen
 * can push and that there are images, then builds a controller, configures it and pushes it; it
 * returns false if nothing was opened. The hotel handler also decides between plain and room-aware
 * images, and between a single gallery and a container that separates the property's photos from
 * those of guests.
 */
#include "iPhoneUI/ViewControllers/Gallery/GalleryOpening.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Photos/GalleryImages.h"
#include "UI/Photos/RZHotelImage.h"
#include "UI/Presentation/NavigationSteps.h"
#include "iPhoneUI/ViewControllers/Gallery/RZFullScreenGalleryViewController.h"
#include "iPhoneUI/ViewControllers/Gallery/RZThumbnailsGalleryContainerController.h"

static void addPhotoType(RZThumbnailsGalleryContainerController &container, TranslationTagArgument title,
                         const RZGImages &images)
{
    // An empty set adds no gallery, so the container never gets a part without photos.
    if (images.empty())
        return;
    const auto gallery = std::make_shared<RZThumbnailsGalleryViewController>(images);
    showTranslation(*gallery, title);
    gallery->setGuestPhotosShown(true);
    container.addGallery(gallery);
}

// Returns the container as its base type, so that the caller can configure and push it just like a
// single gallery.
static std::shared_ptr<RZThumbnailsGalleryViewController> galleryWithGuestPhotos(const RZGImages &ownImages,
                                                                                 const RZGImages &guestImages)
{
    const auto container = std::make_shared<RZThumbnailsGalleryContainerController>();
    addPhotoType(*container, "ios_reviews_gallery_split_property", ownImages);
    addPhotoType(*container, "ios_reviews_gallery_split_guests", guestImages);
    return container;
}

bool openGallery(UIViewController &from, const GalleryRoute &route)
{
    if (route.images.empty() || !canPushViewController(from))
        return false;
    const auto gallery = std::make_shared<RZThumbnailsGalleryViewController>(route.images, route.selectedImage);
    gallery->setShowsPhotoInfo(route.showsPhotoInfo);
    setHidesBottomBarWhenPushed(*gallery, route.hidesBottomBar);
    gallery->pushToNavigationController(*navigationController(from), route.fullScreen);
    return true;
}

bool openHotelGallery(UIViewController &from, const HotelGalleryRoute &route)
{
    if (!canPushViewController(from))
        return false;
    // The experiment is consulted only for a route with a stay. A true result therefore also
    // guarantees that the stay can be dereferenced below.
    const bool showsRooms = route.stay && trackVariant(galleryRoomInfoExperiment) != 0;
    const RZGImages ownImages = showsRooms ? RZHotelImage::imagesForHotel(*route.hotel, route.stay->searchOptions())
                                           : imagesForHotel(*route.hotel);
    const RZGImages guestImages = route.showsGuestPhotos ? reviewImagesForHotel(*route.hotel) : RZGImages();
    // One non-empty set is enough: a hotel with no photos of its own but 3 from guests still
    // opens, with the guest part alone.
    if (ownImages.empty() && guestImages.empty())
        return false;

    // Tracked after the checks, so that a gallery that can't open isn't counted.
    trackStage(1, "ugc_hp_user_photos_in_gallery_iphone");
    if (route.showsGuestPhotos && route.stay)
        trackBusinessFunnelStep("bbse_aa_hotel_gallery", *route.stay->searchOptions());

    // The route's flag decides, not the number of guest photos: if they were asked for but there
    // are none, the container holds just the property's part.
    const auto gallery = route.showsGuestPhotos ? galleryWithGuestPhotos(ownImages, guestImages)
                                                : std::make_shared<RZThumbnailsGalleryViewController>(ownImages);
    if (showsRooms)
        gallery->setResvana(route.stay);
    gallery->pushToNavigationController(*navigationController(from), false);
    return true;
}
