#pragma once

#include "Platform/Views/UIViewController.h"

#include <QImage>

class Hotel;

// Shows a photo from the library under the property's name, before it is sent. The owner closes the screen.
class PhotoLibraryReviewViewController : public UIViewController
{
public:
    PhotoLibraryReviewViewController(std::shared_ptr<const Hotel> hotel, const QImage &image)
        : hotel_(std::move(hotel)), image_(image)
    {
    }

    // False if the user wants another photo.
    std::function<void(bool isChosen)> callback;

    void loadView() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

private:
    const std::shared_ptr<const Hotel> hotel_;
    const QImage image_;
};
