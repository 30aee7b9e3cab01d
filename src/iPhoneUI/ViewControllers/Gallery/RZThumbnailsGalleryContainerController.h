#pragma once

#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Foundation/Subscriptions.h"
#include "iPhoneUI/ViewControllers/Gallery/RZThumbnailsGalleryViewController.h"

// A grid with a switch between several sets of photos, such as the property's and the guests'.
class RZThumbnailsGalleryContainerController : public RZThumbnailsGalleryViewController
{
public:
    RZThumbnailsGalleryContainerController();

    // Only the gallery's title, images and guest-photo flag are used; its view is never shown.
    void addGallery(std::shared_ptr<RZGGalleryViewController> gallery);

    void viewWillAppear(bool animated) override;

private:
    void showSelectedGallery();

    std::vector<std::shared_ptr<RZGGalleryViewController>> galleries_;
    const RZGGalleryViewController *currentGallery_ = nullptr;
    const std::shared_ptr<UISegmentedControl> photoTypeSwitcherControl_ = std::make_shared<UISegmentedControl>();
    Subscriptions titleChanges_;
};
