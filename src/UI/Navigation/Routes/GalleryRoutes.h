#pragma once

#include "UI/Navigation/Router.h"

class Hotel;
class Resvana;
class RZGImage;

// A grid of photos, from which each opens full screen.
struct GalleryRoute
{
    std::vector<std::shared_ptr<RZGImage>> images;
    std::shared_ptr<RZGImage> selectedImage = {};
    bool fullScreen = false;     // starts at the selected or the first photo, with the grid beneath it
    bool showsPhotoInfo = false; // the captions of RZReviewPhotoImage
    bool hidesBottomBar = false;
};

// The grid of a property's photos. Doesn't open if it has none.
struct HotelGalleryRoute
{
    std::shared_ptr<Hotel> hotel;
    std::shared_ptr<Resvana> stay;
    bool showsGuestPhotos = false; // adds a switch to the photos that guests took
};
