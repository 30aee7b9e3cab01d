#pragma once

#include "Gallery/Cells/RZGFullScreenGalleryImageView.h"
#include "Gallery/Cells/RZGImageCell.h"

// A page of the full-screen gallery. It shows the thumbnail until the large picture arrives.
class RZGFullScreenImageCell : public RZGImageCell
{
public:
    // On each side of the picture; it is off screen except while paging.
    static constexpr double margin = 20;

    explicit RZGFullScreenImageCell(const RZGGalleryResources &resources);

    RZGFullScreenGalleryImageView &imageView() const { return *imageView_; }
    void layoutSubviews() override;

protected:
    Subscription loadAndObserve(RZGImage &image) override;
    void updateView() override;
    unsigned defaultAccessibilityTraits() const override { return TraitImage; }

private:
    void showPicture(const UIImage &picture, bool fadesIn);

    const std::shared_ptr<RZGFullScreenGalleryImageView> imageView_ = std::make_shared<RZGFullScreenGalleryImageView>();
    Subscription thumbnailObservation_;
};
