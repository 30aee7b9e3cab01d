#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIView.h"

// Shows a picture in the way its content mode says, or several in turn.
class UIImageView : public UIView
{
public:
    explicit UIImageView(const QRectF &frame = {});
    // As large as the image.
    explicit UIImageView(const UIImage &image, const UIImage &highlightedImage = {});
    const Fields &fields() const override;

    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image);
    // Shown in place of the image while highlighted.
    const UIImage &highlightedImage() const { return highlightedImage_; }
    void setHighlightedImage(const UIImage &image);
    bool isHighlighted() const { return highlighted_; }
    void setHighlighted(bool highlighted);

    const std::vector<UIImage> &animationImages() const { return animationImages_; }
    void setAnimationImages(std::vector<UIImage> images);
    // Of one run; a thirtieth of a second an image when it is 0.
    double animationDuration() const { return animationDuration_; }
    void setAnimationDuration(double seconds) { animationDuration_ = seconds; }
    // 0 goes on until stopped.
    int animationRepeatCount() const { return animationRepeatCount_; }
    void setAnimationRepeatCount(int count) { animationRepeatCount_ = count; }
    void startAnimating();
    void stopAnimating();
    bool isAnimating() const { return isAnimating_; }

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void setContentMode(UIViewContentMode mode) override;
    void layoutSubviews() override { show(); }
    void tintColorDidChange() override { show(); }

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitImage; }
    void didMoveToWindow() override;

private:
    const UIImage &imageInView() const { return highlighted_ && !highlightedImage_.isNull() ? highlightedImage_ : image_; }
    QImage adapted(const UIImage &image) const;
    void show();
    void runAnimation();

    UIImage image_, highlightedImage_;
    std::vector<UIImage> animationImages_;
    double animationDuration_ = 0;
    int animationRepeatCount_ = 0;
    bool highlighted_ = false;
    bool isAnimating_ = false;
};
