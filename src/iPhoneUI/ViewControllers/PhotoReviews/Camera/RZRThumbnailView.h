/*
 * A pressable tile whose image view, border layer and spinner are created once and kept for its
 * whole life, while the setters change what they show.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImage.h"

class CAShapeLayer;
class UIActivityIndicatorView;
class UIImageView;

// The place of one photo below the camera's picture.
class RZRThumbnailView : public PressableControl
{
public:
    explicit RZRThumbnailView(const QString &title);

    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }
    // Null removes the photo.
    void setImage(const UIImage &image, bool animated);
    void setShowsActivityIndicator(bool shows);

    void layoutSubviews() override;

protected:
    // The title given at construction is also what the tile offers as its accessibility label.
    QString defaultAccessibilityLabel() const override { return title_; }

private:
    const QString title_;
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<CAShapeLayer> borderLayer_;
    const std::shared_ptr<UIActivityIndicatorView> activityIndicatorView_;
};
