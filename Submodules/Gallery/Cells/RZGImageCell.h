#pragma once

#include "Gallery/Cells/RZGPlaceholderView.h"
#include "Gallery/RZGGalleryResources.h"
#include "Gallery/RZGImage.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

// A cell that loads one size of an image, and shows a placeholder until it arrives.
class RZGImageCell : public UICollectionViewCell
{
public:
    const std::shared_ptr<RZGImage> &image() const { return image_; }
    void setImage(std::shared_ptr<RZGImage> image);
    // Null unless one is shown.
    const std::shared_ptr<RZGPlaceholderView> &placeholderView() const { return placeholderView_; }

    void prepareForReuse() override;

protected:
    explicit RZGImageCell(RZGGalleryResources resources) : resources_(std::move(resources)) {}

    // Starts the load, and returns the observation that calls updateView() when it ends.
    virtual Subscription loadAndObserve(RZGImage &image) = 0;
    // Must not start a load, or a failed one would be repeated for ever.
    virtual void updateView() = 0;

    // Shows the placeholder, with the roaming protection mark in place of `picture` if the image waits for a tap.
    void showPlaceholderView(const UIImage &picture, UIActivityIndicatorViewStyle spinnerStyle, bool isLoading);
    void hidePlaceholderView(bool animated);

private:
    const RZGGalleryResources resources_;
    std::shared_ptr<RZGImage> image_;
    std::shared_ptr<RZGPlaceholderView> placeholderView_;
    Subscription observation_;
};
