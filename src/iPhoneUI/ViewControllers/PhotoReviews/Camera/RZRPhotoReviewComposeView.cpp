/*
 * Lays out the camera screen from top to bottom: live picture, row of thumbnails, button bar, with
 * a container for popups over all of it. Taps are passed on through the public callbacks, with the
 * index of the thumbnail where there is one; the view itself decides nothing about photos. The
 * selection is an index, and placeSelectionIndicator turns it into constraints and selected
 * states. A popup is held in presentedPopupView_ from its presentation until its dismissal has
 * finished, which is how a second one is kept out.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZRPhotoReviewComposeView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Controls/RZRDeleteView.h"
#include "UI/Reviews/Controls/RZRPopupView.h"
#include "UI/Reviews/Controls/RZRSelectionIndicatorView.h"
#include "UI/Reviews/Controls/ReviewButtons.h"

static constexpr double margin = 10;

RZRPhotoReviewComposeView::RZRPhotoReviewComposeView(std::shared_ptr<CALayer> previewLayer)
    : photoCapabilityUnavailableLabel_(centeredLabel("photo_upload_camera_unavailable"_tag, resvanaBody(), Qt::white)),
      selectionIndicatorView_(std::make_shared<RZRSelectionIndicatorView>())
{
    const auto preview = std::make_shared<UIView>(QRectF(), std::move(previewLayer));
    photoCapabilityUnavailableLabel_->setHidden(true);
    popupContainerView_->setBackgroundColor(QColor(0, 0, 0, 153));
    // Invisible until a popup comes. The container lies above the buttons, so while it is
    // transparent it has to let taps through to them.
    popupContainerView_->setAlpha(0);

    const auto thumbnails = makeThumbnailRow(), buttons = makeButtonBar();
    setBackgroundColor(Qt::black);
    addConstrainedSubviews(*this, {preview, photoCapabilityUnavailableLabel_, thumbnails, buttons});
    for (const auto &part : {preview, thumbnails, buttons})
        activate({part->leading() == leading(), part->trailing() == trailing()});
    // The row and the bar take their heights from their contents, and the live picture gets what
    // is left.
    activate({
        preview->top() == top(),
        thumbnails->top() == preview->bottom(),
        buttons->top() == thumbnails->bottom(),
        buttons->bottom() == bottom(),
        photoCapabilityUnavailableLabel_->centerY() == preview->centerY(),
        photoCapabilityUnavailableLabel_->leading() == preview->leading() + 3 * margin,
        photoCapabilityUnavailableLabel_->trailing() == preview->trailing() - 3 * margin,
    });
    // Added last, so that it covers the other parts.
    addFillingSubview(*this, popupContainerView_);
}

std::shared_ptr<UIView> RZRPhotoReviewComposeView::makeThumbnailRow()
{
    auto row = std::make_shared<UIView>();
    row->setBackgroundColor(QColor(85, 85, 85));
    // Spacers and thumbnails alternate, beginning and ending with a spacer. Two thumbnails give
    // five entries, with the spacers at 0, 2 and 4.
    std::vector<std::shared_ptr<UIView>> spread{std::make_shared<UIView>()}; // with spacers
    for (const PhotoType &type : photoTypes) {
        // The size before the thumbnail is added is its index, which is also the position of its
        // type in photoTypes.
        const size_t index = thumbnailViews_.size();
        const auto thumbnail = std::make_shared<RZRThumbnailView>(translatedStringForTag(type.title));
        thumbnail->onTap([this, index] { thumbnailViewTapped(index); });
        thumbnailViews_.push_back(thumbnail);
        spread.insert(spread.end(), {thumbnail, std::make_shared<UIView>()});
    }
    addFillingSubview(*row, rowOf(spread), {margin, 0, margin, 0});
    // Ties the other spacers to the first one, so the gaps between the thumbnails and at both ends
    // are equally wide.
    for (size_t spacer = 2; spacer < spread.size(); spacer += 2)
        activate({spread[spacer]->width() == spread.front()->width()});
    // Added before the delete buttons, which therefore lie above it where they overlap.
    addConstrainedSubviews(*row, {selectionIndicatorView_});

    for (size_t index = 0; index < thumbnailViews_.size(); ++index) {
        const auto &image = thumbnailViews_[index]->imageView();
        const auto deleteView = deleteViews_.emplace_back(std::make_shared<RZRDeleteView>());
        deleteView->onTap([this, index] { deleteViewTapped(index); });
        addConstrainedSubviews(*row, {deleteView});
        // The button is centred on the upper trailing corner of the image, so part of it reaches
        // beyond the image. It belongs to the row rather than to the thumbnail.
        activate({deleteView->centerX() == image->trailing(), deleteView->centerY() == image->top()});
    }
    // Needs the thumbnails and the indicator in the row already, since its constraints connect the
    // two.
    placeSelectionIndicator();
    return row;
}

std::shared_ptr<UIView> RZRPhotoReviewComposeView::makeButtonBar()
{
    auto bar = std::make_shared<UIView>();
    const auto camera = cameraButton(), library = photoLibraryButton();
    camera->onTap([this] { cameraButtonTapped(); });
    library->onTap([this] { photoLibraryButtonTapped(); });
    addConstrainedSubviews(*bar, {library, camera});
    // Only the camera button sets the height of the bar: at 60 high it gives 80. The library
    // button is centred and adds nothing.
    activate({
        library->leading() == bar->leading() + margin,
        library->centerY() == bar->centerY(),
        camera->centerX() == bar->centerX(),
        camera->top() == bar->top() + margin,
        camera->bottom() == bar->bottom() - margin,
    });
    return bar;
}

void RZRPhotoReviewComposeView::setShowsPhotoCapabilityUnavailableLabel(bool shows)
{
    photoCapabilityUnavailableLabel_->setHidden(!shows);
}

// Selection

void RZRPhotoReviewComposeView::selectThumbnailAtIndex(size_t index, bool animated)
{
    // exchange stores the new index and returns the old one, so selecting the same thumbnail again
    // ends here. Index 0 is selected from the start, and the constructor has already placed its
    // indicator.
    if (std::exchange(selectedThumbnailIndex_, index) == index)
        return;
    placeSelectionIndicator();
    // The constraints have changed by now. Laying out inside the animation makes the indicator
    // glide to its new place; otherwise it would jump there at the next layout.
    if (animated)
        UIView::animate({.duration = 0.4, .springDamping = 0.9}, [this] { layoutIfNeeded(); });
}

void RZRPhotoReviewComposeView::placeSelectionIndicator()
{
    constexpr double overhang = 1;
    const auto &image = thumbnailViews_[selectedThumbnailIndex_]->imageView();
    // The old constraints have to go first, or the indicator would be tied to two thumbnails at
    // once. On the first call the list is empty.
    deactivate(selectionIndicatorConstraints_);
    selectionIndicatorConstraints_ = {
        selectionIndicatorView_->leading() == image->leading() - overhang,
        selectionIndicatorView_->trailing() == image->trailing() + overhang,
        selectionIndicatorView_->top() == image->top() - overhang,
        selectionIndicatorView_->bottom() == image->bottom() + overhang,
    };
    activate(selectionIndicatorConstraints_);
    // Goes through all thumbnails, so the one selected before loses its mark.
    for (size_t index = 0; index < thumbnailViews_.size(); ++index)
        thumbnailViews_[index]->setSelected(index == selectedThumbnailIndex_);
}

void RZRPhotoReviewComposeView::setShowsDeleteView(bool shows, size_t index, bool animated)
{
    deleteViews_[index]->setVisible(shows, animated);
}

// Popups

void RZRPhotoReviewComposeView::presentPopupView(const std::shared_ptr<RZRPopupView> &popup,
                                                 std::function<void()> completion)
{
    constexpr double sideMargin = 15, widest = 400;
    // The completion of a refused call doesn't run either.
    if (presentedPopupView_)
        return;
    presentedPopupView_ = popup;
    popupContainerView_->setAccessibilityViewIsModal(true);
    addConstrainedSubviews(*popupContainerView_, {popup});
    // The popup is 400 wide where there is room, and otherwise leaves 15 on both sides. A
    // container of 360 gives 330, because the wish for 400 has a lower priority than the limits.
    activate({
        popup->centerX() == popupContainerView_->centerX(),
        popup->centerY() == popupContainerView_->centerY(),
        popup->width() <= widest,
        popup->width() <= popupContainerView_->width() - 2 * sideMargin,
        (popup->width() == widest).withPriority(UILayoutPriorityDefaultHigh),
    });
    // Laid out before the animation begins, so the popup only grows and fades in at its final
    // place instead of also moving there.
    popupContainerView_->layoutIfNeeded();
    popup->setTransform(QTransform::fromScale(0.5, 0.5));
    UIView::animate(
        {.duration = 0.5, .springDamping = 0.7},
        [this, popup] {
            popupContainerView_->setAlpha(1);
            popup->setTransform({});
        },
        [completion = std::move(completion)](bool) {
            if (completion)
                completion();
        });
}

void RZRPhotoReviewComposeView::dismissPopupView(std::function<void()> completion)
{
    // Without a popup the completion isn't called.
    if (!presentedPopupView_)
        return;
    UIView::animate(
        {.duration = 0.4, .springDamping = 0.9},
        [this] {
            popupContainerView_->setAlpha(0);
            presentedPopupView_->setTransform(QTransform::fromScale(0.8, 0.8));
        },
        guarded(this, [this, completion = std::move(completion)](bool) {
            // Clearing the pointer before the completion lets the completion present the next
            // popup. If dismissal is asked for twice during the animation, the second end finds
            // null and does nothing, so only one completion runs.
            if (const auto popup = std::exchange(presentedPopupView_, nullptr)) {
                popup->removeFromSuperview();
                completion();
            }
        }));
}
