#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class UIImageView;

// A photo of a stay with its caption below. The editable style shows a placeholder until it has a photo, and responds
// to taps.
class RZRPhotoThumbnailView : public PressableControl
{
public:
    enum class Style { DisplayOnly, Editable };

    explicit RZRPhotoThumbnailView(const QString &caption, Style style = Style::DisplayOnly, double margin = 0);

    const UIImage &image() const;
    // Null removes the photo.
    void setImage(const UIImage &image);

protected:
    QString defaultAccessibilityLabel() const override { return caption_; }
    unsigned defaultAccessibilityTraits() const override;

private:
    const QString caption_;
    const Style style_;
    const std::shared_ptr<UIImageView> imageView_;
};

// Of the room, the bathroom, the lobby and the outside, in this order.
using RZRPhotoThumbnailViews = std::array<std::shared_ptr<RZRPhotoThumbnailView>, 4>;
RZRPhotoThumbnailViews makePhotoThumbnailViews(RZRPhotoThumbnailView::Style style, double margin = 0);
