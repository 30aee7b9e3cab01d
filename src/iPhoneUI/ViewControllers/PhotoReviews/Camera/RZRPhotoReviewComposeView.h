/*
 * Declares the view that the camera screen talks to by thumbnail index: taps come out through
 * callbacks, and images, delete buttons and the selection are set from outside. Showing and hiding
 * a popup are animated, so their results arrive through completions.
 */
#pragma once

#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZRThumbnailView.h"

class CALayer;
class RZRDeleteView;
class RZRPopupView;
class RZRSelectionIndicatorView;
class UILabel;

// The camera's live picture, the photos of a stay below it, and the buttons that add a photo. Popups cover it, one at
// a time.
class RZRPhotoReviewComposeView : public UIView
{
public:
    explicit RZRPhotoReviewComposeView(std::shared_ptr<CALayer> previewLayer);

    // Called without a test for an empty function, so they have to be set before the user can tap.
    std::function<void()> cameraButtonTapped, photoLibraryButtonTapped;
    std::function<void(size_t index)> thumbnailViewTapped, deleteViewTapped;

    void setShowsPhotoCapabilityUnavailableLabel(bool shows);

    // The index isn't checked and must be below the number of photo types.
    RZRThumbnailView &thumbnailViewAtIndex(size_t index) const { return *thumbnailViews_[index]; }
    size_t selectedThumbnailIndex() const { return selectedThumbnailIndex_; }
    void selectThumbnailAtIndex(size_t index, bool animated);
    void setShowsDeleteView(bool shows, size_t index, bool animated);

    // Ignored while another popup is shown.
    void presentPopupView(const std::shared_ptr<RZRPopupView> &popup, std::function<void()> completion = {});
    // The completion must not be empty, unlike that of presentPopupView.
    void dismissPopupView(std::function<void()> completion);
    bool hasPopupView() const { return presentedPopupView_ != nullptr; }

private:
    std::shared_ptr<UIView> makeThumbnailRow();
    std::shared_ptr<UIView> makeButtonBar();
    void placeSelectionIndicator();

    const std::shared_ptr<UILabel> photoCapabilityUnavailableLabel_;
    std::vector<std::shared_ptr<RZRThumbnailView>> thumbnailViews_;
    // Parallel to thumbnailViews_: the same index belongs to the same photo type.
    std::vector<std::shared_ptr<RZRDeleteView>> deleteViews_;
    const std::shared_ptr<RZRSelectionIndicatorView> selectionIndicatorView_;
    // Kept so that they can be deactivated when the selection moves.
    LayoutConstraints selectionIndicatorConstraints_;
    size_t selectedThumbnailIndex_ = 0;
    const std::shared_ptr<UIView> popupContainerView_ = std::make_shared<UIView>();
    // Null while there is no popup. It stays set until the dismissal animation has ended, so a
    // popup presented before that is ignored.
    std::shared_ptr<RZRPopupView> presentedPopupView_;
};
