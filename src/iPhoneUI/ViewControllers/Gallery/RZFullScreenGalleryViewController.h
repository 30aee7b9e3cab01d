/*
 * Ties a paging photo gallery to one overlay and to the room screens. The controller passes itself
 * to the overlay it makes and answers its calls to close, turn the page and show a room. The stay
 * is shared with the room screens; without one, the request to show a room is ignored.
 */
#pragma once

#include "Gallery/FullScreen/RZGFullScreenGalleryViewController.h"
#include "iPhoneUI/ViewControllers/Gallery/Author/RZGUserPhotoDataViewConfigurator.h"
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullScreenRoomInfoAuxiliaryView.h"
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullscreenPhotoInfoAuxiliaryView.h"

class Resvana;

// Used both to choose the overlay and to report goals when a room is opened, so that the two
// always refer to the same experiment.
inline constexpr std::string_view galleryRoomInfoExperiment = "hp_gallery_show_room_info_iphone";

// The full-screen photos, with a counter, buttons to page and close, and a caption, a room or an author.
class RZFullScreenGalleryViewController : public RZGFullScreenGalleryViewController,
                                          public RZFullScreenRoomInfoAuxiliaryViewDelegate
{
public:
    RZFullScreenGalleryViewController(RZGImages images, std::shared_ptr<RZGImage> selectedImage);

    // Set these before the view loads. The stay is for the room screens.
    void setResvana(std::shared_ptr<Resvana> stay) { resvana_ = std::move(stay); }
    void setShowsPhotoInfo(bool shows) { showsPhotoInfo_ = shows; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    void scrollViewDidScroll(UIScrollView &) override { updateOverlay(); }

    // The arrow keys turn the pages.
    bool canBecomeFirstResponder() const override { return true; }
    bool keyPressed(const QKeyEvent &event) override;

    void auxiliaryViewTriggeredClose() override;
    // Steps from the selected image. From item 0 this passes -1, and the next method passes the
    // count from the last item, so handling the range is left to goToPage.
    void auxiliaryViewTriggeredPreviousImage() override { goToPage(indexPathForSelectedImage().item() - 1); }
    void auxiliaryViewTriggeredNextImage() override { goToPage(indexPathForSelectedImage().item() + 1); }
    void roomInfoAuxiliaryViewTriggeredShowRoom() override;

protected:
    bool updateGuestInfo() override;

private:
    void makeOverlay();
    void updateOverlay();
    void updateRoomOverlay();
    // Gives null if the image at that page is of another kind, so callers test the result instead
    // of asking for the type first. Photos are looked up in section 0.
    template <class Image>
    std::shared_ptr<Image> imageAtPage(int page) const
    {
        return std::dynamic_pointer_cast<Image>(imageAtIndexPath({0, page}));
    }

    std::shared_ptr<Resvana> resvana_;
    bool showsPhotoInfo_ = false;
    // Null until viewDidLoad. After that one of the two pointers below shares this object, or
    // neither does if the overlay is the plain one.
    std::shared_ptr<RZFullScreenAuxiliaryView> overlay_;
    // The overlay again, if it is of that kind.
    std::shared_ptr<RZFullscreenPhotoInfoAuxiliaryView> captionOverlay_;
    std::shared_ptr<RZFullScreenRoomInfoAuxiliaryView> roomOverlay_;
    const std::shared_ptr<RZGUserPhotoDataView> guestInfoView_ = std::make_shared<RZGUserPhotoDataView>();
    RZGUserPhotoDataViewConfigurator guestInfoViewConfigurator_;
};
