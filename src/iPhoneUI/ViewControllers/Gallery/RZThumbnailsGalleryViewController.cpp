/*
 * Sets up a dark thumbnail grid with its texts, placeholder and spacing, and makes the full-screen
 * gallery that it leads to. The constructor gives the base class the resources and column counts,
 * and viewDidLoad adjusts the flow layout once the base class has loaded.
 */
#include "iPhoneUI/ViewControllers/Gallery/RZThumbnailsGalleryViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Gallery/RZFullScreenGalleryViewController.h"

// The title is looked up once, when the grid is constructed. photoName is a function, so its text
// is looked up each time a name is asked for.
static RZGGalleryResources galleryResources()
{
    const AttributedString mark(IconGlyph::download, {.font = resvanaFontWithSize(48), .color = resvanaGrayColor03()});
    return {
        .title = translatedStringForTag("images"),
        .thumbnailPlaceholder = UIImage::named("placeholderroomsnew1"),
        .roamingProtectionMark = imageFromAttributedText(mark),
        .photoName = [](int number,
                        int count) { return translatedStringForTag("hotel_photo_position", number, count); },
    };
}

RZThumbnailsGalleryViewController::RZThumbnailsGalleryViewController(RZGImages images,
                                                                     std::shared_ptr<RZGImage> selectedImage)
    : RZGThumbnailsGalleryViewController(std::move(images), std::move(selectedImage))
{
    setResources(galleryResources());
    setLayoutDescriptions({.numberOfColumns = 2}, {.numberOfColumns = 4});
    setBackgroundColor(Qt::black);
}

void RZThumbnailsGalleryViewController::viewDidLoad()
{
    RZGThumbnailsGalleryViewController::viewDidLoad();
    // One gap serves as border and spacing. Two columns on a width of 320 leave 320 - 3 * 10 =
    // 290, at most 145 for each photo.
    constexpr double gap = 10;
    UICollectionViewFlowLayout &layout = galleryView().collectionViewFlowLayout();
    layout.setMinimumInteritemSpacing(gap);
    layout.setMinimumLineSpacing(gap);
    layout.setSectionInset({gap, gap, gap, gap});
}

void RZThumbnailsGalleryViewController::viewDidAppear(bool animated)
{
    RZGThumbnailsGalleryViewController::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Screen - Thumbnail Gallery");
}

std::shared_ptr<RZGGalleryViewController> RZThumbnailsGalleryViewController::makeChildGallery()
{
    const auto gallery = std::make_shared<RZFullScreenGalleryViewController>(images(), selectedImage());
    // Both setters must run before the child's view loads, because it picks its overlay in
    // viewDidLoad.
    gallery->setShowsPhotoInfo(showsPhotoInfo_);
    gallery->setResvana(resvana_);
    return gallery;
}
