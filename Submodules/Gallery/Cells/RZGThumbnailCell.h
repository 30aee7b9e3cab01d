/*
 * Declares the cell for thumbnails, which supplies the load and the drawing while its base class
 * handles the observation, reuse and placeholder.
 */
#pragma once

#include "Gallery/Cells/RZGImageCell.h"

// A thumbnail, cropped to fill the cell.
class RZGThumbnailCell : public RZGImageCell
{
public:
    explicit RZGThumbnailCell(const RZGGalleryResources &resources);

    void layoutSubviews() override;

protected:
    Subscription loadAndObserve(RZGImage &image) override;
    void updateView() override;

private:
    const UIImage placeholder_;
    const std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
};
