#pragma once

#include "Core/Images/URLImage.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Subscription.h"

class URLImageView;

class URLImageViewDelegate
{
public:
    virtual ~URLImageViewDelegate() = default;
    virtual void imageViewDidStartLoad(URLImageView &) {}
    virtual void imageViewDidLoadImage(URLImageView &, const UIImage &) {}
    virtual void imageViewDidFailLoad(URLImageView &, const Error &) {}
    // Return true to consume the tap.
    virtual bool userDidTapImageView(URLImageView &) { return false; }
};

// Shows a remote image, with a default image while it loads and a tap-to-download icon when the user has turned off
// automatic downloads.
class URLImageView : public UIView, public URLImageDelegate
{
public:
    explicit URLImageView(const QRectF &frame = {});
    ~URLImageView() override;
    const Fields &fields() const override;

    const std::shared_ptr<URLImage> &photo() const { return photo_; }
    // Doesn't start loading.
    void setPhoto(const std::shared_ptr<URLImage> &photo);
    void unsetImage();
    UIImage image() const { return photo_ ? photo_->image() : UIImage(); }
    bool isLoading() const { return photo_ && photo_->isLoading(); }
    bool isLoaded() const { return photo_ && photo_->isLoaded(); }

    void loadImage();
    // Downloads the image even if automatic downloads are off.
    void forceLoadImage();
    void stopLoading();
    void showLoading();

    void setDelegate(Weak<URLImageViewDelegate> delegate) { delegate_ = std::move(delegate); }
    // Called after each load; the error is empty on success.
    void setUrlImageCompletionBlock(std::function<void(const Error &)> block) { completion_ = std::move(block); }

    void setDefaultImage(const UIImage &image);                                   // shown while loading
    void setPlaceholderImage(const UIImage &image) { placeholderImage_ = image; } // shown if the image is unavailable
    // Content modes: aspect fit, aspect fill, natural size, or both flags: aspect fill without scaling down.
    void setFill(bool fill);
    void setCrop(bool crop);
    void setContentMode(UIViewContentMode mode) override;
    void setHidesActivityIndicator(bool hides);
    void setUseWhiteActivityIndicator(bool white);
    double cornerRadius() const { return layer()->cornerRadius(); }
    void setCornerRadius(double radius) { layer()->setCornerRadius(radius); }
    const std::shared_ptr<UIImageView> &imageView() const { return imageView_; }

    void layoutSubviews() override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;

protected:
    void showInstead(const UIImage &image);

private:
    void didLoadImage(URLImage &photo, const UIImage &image, bool wasCached) override;
    void didFailLoading(URLImage &photo, const Error &error) override;
    void networkChanged();
    void tappedForDownload();
    void showLoadedPhoto(const UIImage &image, bool fades);
    void hideIndicator();
    void refreshPhoto();
    void place(UIViewContentMode mode);

    std::shared_ptr<URLImage> photo_;
    std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
    std::shared_ptr<UILabel> downloadLabel_ = std::make_shared<UILabel>();
    std::shared_ptr<UIActivityIndicatorView> indicator_ =
        std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    Weak<URLImageViewDelegate> delegate_;
    std::function<void(const Error &)> completion_;
    UIImage defaultImage_, placeholderImage_;
    Subscription networkChanges_; // from the first failure on
    bool fill_ = false;
    bool crop_ = false;
    bool hidesActivityIndicator_ = false;
};
