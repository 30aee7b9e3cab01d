#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/Images/URLImageView.h"
#include "UI/PhotoStrips/PhotoIndexBadge.h"
#include "UI/PhotoStrips/PhotoThumbnailsViewDelegate.h"

// A horizontal strip of photos, the first one wider. A slot widens to fit its photo, and has a view only while it is
// visible. Set the appearance before the photos.
class PhotoThumbnailsView : public UIView, public UIScrollViewDelegate, public URLImageViewDelegate
{
public:
    enum class IndexPosition { Bottom, Top };

    explicit PhotoThumbnailsView(const QRectF &frame = {});

    bool showIndexes = false;
    IndexPosition indexPosition = IndexPosition::Bottom;
    QSizeF indexSize = PhotoIndexBadge::defaultSize;
    bool showSelection = false;
    QColor selectionColor = Qt::lightGray;
    double selectionBorderWidth = 6;
    double photoMargins = 6, scrollViewVerticalSpacing = 6;

    void setDelegate(Weak<PhotoThumbnailsViewDelegate> delegate) { delegate_ = std::move(delegate); }
    void setIndexLabelFont(const UIFont &font) { indexLabel_->setFont(font); }
    const std::vector<PhotoURL> &photoURLs() const { return photoURLs_; }
    // Later copies of the first photo are left out.
    void setPhotoURLs(std::vector<PhotoURL> photos);
    int selectedIndex() const { return selectedIndex_; }
    // Scrolls the photo into view. An index without a photo is ignored.
    void setSelectedIndex(int index);
    // Null while it is out of view.
    std::shared_ptr<URLImageView> selectedImageView() const;
    const auto &galleryGestureRecognizers() const { return photoScrollView_->gestureRecognizers(); }

    void layoutSubviews() override;

private:
    struct Slot
    {
        double left = 0, width = 0;
        std::shared_ptr<URLImageView> view = {};
    };

    QRectF frameOf(const Slot &slot) const;
    void loadPhotoViews();
    void placeSlots();
    void loadVisiblePhotos();
    void showPhoto(int index);
    void parkPhotoView(Slot &slot);
    std::shared_ptr<URLImageView> dequeuePhotoView();
    void drawSelection();
    void scrollToSelectedIndex();
    void placeBadge();
    int indexOf(const URLImageView &view) const;
    void photoTapped(URLImageView &view);

    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewWillBeginDragging(UIScrollView &) override;
    void imageViewDidLoadImage(URLImageView &view, const UIImage &image) override;

    const std::shared_ptr<UIScrollView> photoScrollView_ = std::make_shared<UIScrollView>();
    const std::shared_ptr<PhotoIndexBadge> indexLabel_ = std::make_shared<PhotoIndexBadge>();
    Weak<PhotoThumbnailsViewDelegate> delegate_;
    std::vector<PhotoURL> photoURLs_;
    std::vector<Slot> slots_;
    std::vector<std::shared_ptr<URLImageView>> reusablePhotoViews_;
    int selectedIndex_ = 0;
    bool userScrolled_ = false;
    bool followsSelection_ = true; // while slots widen; ends when the user scrolls
    bool isScrollingToSelection_ = false;
};
