/*
 * Lays photos out as a row of slots and gives image views only to those in sight, taking the views
 * from a pool and returning them to it. New photos or a new height rebuild the slots, placeSlots()
 * lines them up, and loadVisiblePhotos() hands out the views after each scroll or layout. A loaded
 * photo can widen its slot and push the later ones along, so layout keeps scrolling back to the
 * selected photo until the user scrolls.
 */
#include "UI/PhotoStrips/PhotoThumbnailsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QScopedValueRollback>

static const QString thumbnailsCategory = QStringLiteral("hotel_view_photo_thumbnails");

PhotoThumbnailsView::PhotoThumbnailsView(const QRectF &frame) : UIView(frame)
{
    photoScrollView_->setAlwaysBounceHorizontal(true);
    photoScrollView_->setShowsHorizontalScrollIndicator(false);
    photoScrollView_->setShowsVerticalScrollIndicator(false);
    photoScrollView_->setScrollsToTop(false);
    photoScrollView_->setDelegate(this);
    addSubview(photoScrollView_);
    addSubview(indexLabel_);
}

void PhotoThumbnailsView::setPhotoURLs(std::vector<PhotoURL> photos)
{
    if (!photos.empty()) {
        // Other duplicates stay: a, b, a, b becomes a, b, b. The first element isn't moved, so the
        // reference to its URL holds during the removal.
        const auto copies = std::ranges::remove(photos.begin() + 1, photos.end(), photos.front().URL, &PhotoURL::URL);
        photos.erase(copies.begin(), copies.end());
    }
    // Compared after the removal, because photoURLs_ was stored without the copies too. An equal
    // list keeps its views and widened slots.
    if (photos == photoURLs_)
        return;
    // selectedIndex_ is kept and can lie beyond a shorter list, which is why its users check it
    // against slots_.
    photoURLs_ = std::move(photos);
    loadPhotoViews();
    setNeedsLayout();
}

// Layout

void PhotoThumbnailsView::layoutSubviews()
{
    UIView::layoutSubviews();
    // Taken before the bounds are set below, because the starting widths of the slots depend on
    // the height.
    const bool heightChanged = photoScrollView_->bounds().height() != bounds().height();
    // Right to left, the strip is mirrored and each photo is mirrored back.
    photoScrollView_->setTransform(QTransform::fromScale(isRightToLeft() ? -1 : 1, 1));
    // Centre and bounds are set in place of the frame, since the scroll view may be mirrored. The
    // origin of the bounds is the scroll offset and has to be passed on, or the strip would jump
    // to its start.
    photoScrollView_->setCenter(bounds().center());
    photoScrollView_->setBounds({photoScrollView_->contentOffset(), bounds().size()});
    if (heightChanged)
        loadPhotoViews();
    placeSlots();
    if (followsSelection_)
        scrollToSelectedIndex();
    loadVisiblePhotos();
    placeBadge();
}

QRectF PhotoThumbnailsView::frameOf(const Slot &slot) const
{
    return {slot.left, scrollViewVerticalSpacing, slot.width, bounds().height() - 2 * scrollViewVerticalSpacing};
}

void PhotoThumbnailsView::loadPhotoViews()
{
    // The views return to the pool before assign() discards the slots that hold them.
    for (Slot &slot : slots_)
        parkPhotoView(slot);
    // At a height of 150 with margins of 6 the unit is 75 - 12 = 63, so the first slot starts 189
    // wide and the others 126. Below a height of 24 the unit stays 0.
    const double unit = std::max(0.0, bounds().height() / 2 - 2 * photoMargins);
    slots_.assign(photoURLs_.size(), {.width = 2 * unit});
    if (!slots_.empty())
        slots_.front().width = 3 * unit;
    placeSlots();
}

void PhotoThumbnailsView::placeSlots()
{
    double left = 0;
    for (Slot &slot : slots_) {
        slot.left = left;
        if (slot.view)
            slot.view->setFrame(frameOf(slot));
        left += slot.width + photoMargins;
    }
    // The margin after the last slot is taken off again. Widths of 189, 126 and 126 with margins
    // of 6 start at 0, 195 and 327 and give 453. Without slots, -6 becomes 0.
    photoScrollView_->setContentSize({std::max(0.0, left - photoMargins), bounds().height()});
}

void PhotoThumbnailsView::placeBadge()
{
    const double spacing = scrollViewVerticalSpacing;
    // The badge lies outside the mirrored scroll view, so its side has to be chosen here.
    const double x = isRightToLeft() ? 0 : bounds().width() - indexSize.width();
    const double y = indexPosition == IndexPosition::Top ? spacing : bounds().height() - spacing - indexSize.height();
    indexLabel_->setFrame({QPointF(x, y), indexSize});
    indexLabel_->setHidden(!showIndexes || slots_.empty());
}

// Photo views

void PhotoThumbnailsView::loadVisiblePhotos()
{
    int lastVisible = 0;
    for (int index = 0; index < std::ssize(slots_); ++index) {
        Slot &slot = slots_[index];
        if (!frameOf(slot).intersects(photoScrollView_->bounds())) {
            parkPhotoView(slot);
            continue;
        }
        lastVisible = index;
        if (!slot.view)
            showPhoto(index);
    }
    indexLabel_->showPosition(lastVisible + 1, std::ssize(slots_));
    // Needed on each pass, because a view from the pool may still have the border of its former
    // slot.
    drawSelection();
}

void PhotoThumbnailsView::showPhoto(int index)
{
    // Checked for each photo as it comes into view. Offline, a bundled picture takes the place of
    // the activity indicator.
    const bool isOnline = ApplicationServices::shared().online();
    const auto view = slots_[index].view = dequeuePhotoView();
    view->setTransform(photoScrollView_->transform());
    view->setFrame(frameOf(slots_[index]));
    view->setDefaultImage(isOnline ? UIImage() : UIImage::named("placeholderroomsnew1"));
    view->setHidesActivityIndicator(!isOnline);
    view->setAccessibilityLabel(translatedStringForTag("hotel_photo_position", index + 1, int(slots_.size())));
    photoScrollView_->addSubview(view);

    const auto photo = std::make_shared<URLImage>(photoURLs_[index].URL);
    // An uncropped image keeps its proportions, from which imageViewDidLoadImage() works out the
    // slot's width.
    photo->setFilledSize(view->bounds().size(), ImageCropping::None);
    view->setPhoto(photo);
    view->loadImage();
}

void PhotoThumbnailsView::parkPhotoView(Slot &slot)
{
    if (const auto view = std::exchange(slot.view, nullptr)) {
        // The load is stopped before the view enters the pool, as its next slot shows another
        // photo.
        view->stopLoading();
        view->unsetImage();
        view->removeFromSuperview();
        reusablePhotoViews_.push_back(view);
    }
}

std::shared_ptr<URLImageView> PhotoThumbnailsView::dequeuePhotoView()
{
    if (!reusablePhotoViews_.empty()) {
        auto view = reusablePhotoViews_.back();
        reusablePhotoViews_.pop_back();
        return view;
    }
    auto view = std::make_shared<URLImageView>();
    view->setFill(true);
    view->setCornerRadius(0);
    view->setBackgroundColor(colorWithHexColor(0x808080, 0.12F));
    view->setDelegate(this);
    view->setUserInteractionEnabled(true);
    view->setIsAccessibilityElement(true);
    view->setAccessibilityTraits(TraitButton);
    // The view owns the recognizer, so capturing a shared pointer would keep both alive for good.
    // The index is looked up at the tap, since the view moves between slots.
    view->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>([this, tapped = view.get()] { photoTapped(*tapped); }));
    return view;
}

int PhotoThumbnailsView::indexOf(const URLImageView &view) const
{
    const auto found = std::ranges::find_if(slots_, [&](const Slot &slot) { return slot.view.get() == &view; });
    return found == slots_.end() ? -1 : int(found - slots_.begin());
}

void PhotoThumbnailsView::imageViewDidLoadImage(URLImageView &view, const UIImage &image)
{
    const int index = indexOf(view);
    // A parked view has no slot, and an empty image would make the division below fail.
    if (index < 0 || image.size().isEmpty())
        return;
    // In a view 138 high, a photo of 400 x 200 needs 276 and widens a slot of 126. One of 100 x
    // 200 needs only 69 and changes nothing, as slots never shrink here.
    const double width = std::floor(view.bounds().height() * image.size().width() / image.size().height());
    if (width <= slots_[index].width)
        return;
    slots_[index].width = width;
    placeSlots();
    // The layout pass brings the selected photo back into view and parks the views that were
    // pushed out of sight.
    setNeedsLayout();
}

// Selection

void PhotoThumbnailsView::setSelectedIndex(int index)
{
    if (index < 0 || index >= std::ssize(slots_))
        return;
    selectedIndex_ = index;
    followsSelection_ = true;
    scrollToSelectedIndex();
    // If the photo was already in view, nothing scrolls and the border wouldn't move without this
    // call.
    drawSelection();
}

std::shared_ptr<URLImageView> PhotoThumbnailsView::selectedImageView() const
{
    return selectedIndex_ < std::ssize(slots_) ? slots_[selectedIndex_].view : nullptr;
}

void PhotoThumbnailsView::drawSelection()
{
    // With null as the selection no view matches, so the borders of all views go to 0.
    const auto selected = showSelection ? selectedImageView() : nullptr;
    for (const Slot &slot : slots_) {
        if (slot.view) {
            slot.view->layer()->setBorderColor(selectionColor);
            slot.view->layer()->setBorderWidth(slot.view == selected ? selectionBorderWidth : 0);
        }
    }
}

void PhotoThumbnailsView::scrollToSelectedIndex()
{
    // scrollViewDidScroll() hears of this scroll too, and the flag stops it from ending
    // followsSelection_ or telling the delegate. The scroll isn't animated, so it is over before
    // the flag falls back.
    const QScopedValueRollback scrolling(isScrollingToSelection_, true);
    if (selectedIndex_ < std::ssize(slots_) && !photoScrollView_->bounds().isEmpty())
        photoScrollView_->scrollRectToVisible(frameOf(slots_[selectedIndex_]), false);
}

void PhotoThumbnailsView::photoTapped(URLImageView &view)
{
    const int index = indexOf(view);
    // Selected first, so that the delegate already finds the new index in selectedIndex().
    setSelectedIndex(index);
    GoogleAnalyticsHelper::trackEvent("user_tapped_photo", thumbnailsCategory);
    if (delegate_)
        delegate_->didSelectHotelPhotoView(view, index);
}

void PhotoThumbnailsView::scrollViewDidScroll(UIScrollView &)
{
    // Slots need their views whatever caused the scroll, so this comes before the check.
    loadVisiblePhotos();
    if (isScrollingToSelection_)
        return;
    followsSelection_ = false;
    if (delegate_)
        delegate_->didScrollPhotoThumbnailsView();
}

void PhotoThumbnailsView::scrollViewWillBeginDragging(UIScrollView &)
{
    if (!std::exchange(userScrolled_, true))
        GoogleAnalyticsHelper::trackEvent("user_scrolled", thumbnailsCategory);
}
