#pragma once

#include "Gallery/RZGThumbnailsGalleryViewController.h"

class Resvana;

// The grid of a property's, a room's or a review's photos.
class RZThumbnailsGalleryViewController : public RZGThumbnailsGalleryViewController
{
public:
    explicit RZThumbnailsGalleryViewController(RZGImages images = {}, std::shared_ptr<RZGImage> selectedImage = {});

    // Both are handed to the full-screen gallery.
    void setResvana(std::shared_ptr<Resvana> stay) { resvana_ = std::move(stay); }
    void setShowsPhotoInfo(bool shows) { showsPhotoInfo_ = shows; }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

protected:
    std::shared_ptr<RZGGalleryViewController> makeChildGallery() override;

private:
    std::shared_ptr<Resvana> resvana_;
    bool showsPhotoInfo_ = false;
};
