/*
 * Declares a view that shows an image, or a second one while highlighted. The view keeps both
 * images and passes the layer a finished bitmap, so whatever affects that bitmap has to lead to
 * show().
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

// Shows an image according to the content mode.
class UIImageView : public UIView
{
public:
    explicit UIImageView(const QRectF &frame = {});
    // Takes the image's size.
    explicit UIImageView(const UIImage &image, const UIImage &highlightedImage = {});
    const Fields &fields() const override;

    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image);
    // Shown in place of the image while highlighted.
    const UIImage &highlightedImage() const { return highlightedImage_; }
    void setHighlightedImage(const UIImage &image);
    bool isHighlighted() const { return highlighted_; }
    void setHighlighted(bool highlighted);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void setContentMode(UIViewContentMode mode) override;
    // A resizable image is rendered for the bounds, so a new size needs a new bitmap.
    void layoutSubviews() override { show(); }
    // The tint is painted into the bitmap of a template image.
    void tintColorDidChange() override { show(); }

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitImage; }

private:
    // Falls back to the normal image if the highlighted one is null.
    const UIImage &imageInView() const;
    void show();

    UIImage image_, highlightedImage_;
    bool highlighted_ = false;
};
