#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/Images/URLImageView.h"

class PhotoPagingViewDelegate
{
public:
    virtual ~PhotoPagingViewDelegate() = default;
    // Also after setCurrentIndex().
    virtual void didSwipeToPhotoAtIndex(int index) = 0;
    virtual void didTapPhotoAtIndex(int /*index*/) {}
};

// Photos side by side, one page each. Only the current page, which zooms, and its two neighbours have views.
class PhotoPagingView : public UIView, public UIScrollViewDelegate, public URLImageViewDelegate
{
public:
    explicit PhotoPagingView(const QRectF &frame = {}, std::vector<PhotoURL> photoURLs = {});

    void setDelegate(Weak<PhotoPagingViewDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::vector<PhotoURL> &photoURLs() const { return photoURLs_; }
    // Keeps the index if the new list is long enough.
    void setPhotoURLs(std::vector<PhotoURL> photos);
    // Otherwise a photo is fitted into its page, and never enlarged.
    void setScalePhotosToFill(bool fills);
    void setAllowsZooming(bool allows);
    // Of the event for the user's first swipe. Without a category it isn't tracked.
    void setTrackingCategory(const QString &category) { trackingCategory_ = category; }
    int currentIndex() const { return currentIndex_; }
    // An index without a photo is ignored.
    void setCurrentIndex(int index, bool animated = false);

    void layoutSubviews() override;

private:
    QRectF pageAt(int index) const;
    QRectF photoFrame(const URLImageView &view, const QRectF &page) const;
    void showPages();
    void showPhotos();
    void positionImages();
    void loadImage(URLImageView &view, int index);

    void scrollViewDidScroll(UIScrollView &scrollView) override;
    std::shared_ptr<UIView> viewForZooming(UIScrollView &scrollView) override;
    void imageViewDidLoadImage(URLImageView &, const UIImage &) override { positionImages(); }

    const std::shared_ptr<UIScrollView> theScrollView_, currentScrollView_;
    const std::shared_ptr<UIView> zoomedPage_ = std::make_shared<UIView>();
    const std::shared_ptr<URLImageView> previousImageView_, currentImageView_, nextImageView_;
    Weak<PhotoPagingViewDelegate> delegate_;
    std::vector<PhotoURL> photoURLs_;
    QString trackingCategory_ = "hotel_view_photo_hi_res_header";
    int currentIndex_ = 0;
    bool scalePhotosToFill_ = false;
    bool userScrolled_ = false;
    bool isMovingPages_ = false; // offsets set in code aren't swipes
};
