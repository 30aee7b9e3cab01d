#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/PropertyMap/HotelMapManager.h"

class RZSearchOptions;
class RZZoomAnimatedTransition;
class UIButton;

// A property on a full-screen map, above a bar with the reserve button.
class HotelMapViewController : public UIViewController, public UINavigationControllerDelegate
{
public:
    // The search is the one that the property card prices. Without it there is no card.
    explicit HotelMapViewController(const std::shared_ptr<Hotel> &hotel,
                                    std::shared_ptr<const RZSearchOptions> searchOptions = {});

    HotelMapManager &mapManager() { return mapManager_; }
    // Takes effect only before the view is loaded.
    void hideBottomBar() { bottomBarHidden_ = true; }
    // Adds a Done button, which zooms the screen back into the frame.
    void setCollapseFrame(const QRectF &frame);
    void setShowActionSheetFromCalloutRect(bool shows) { showActionSheetFromCalloutRect_ = shows; }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

    Animator animationControllerForOperation(UINavigationController &navigation,
                                             UINavigationControllerOperation operation, const Controller &,
                                             const Controller &) override;

private:
    void buildLayout();
    std::shared_ptr<UIView> makeBottomBar(const QColor &color);
    std::shared_ptr<UIView> makePropertyCard();
    std::shared_ptr<UIButton> makeMapTypeButton();

    void actionBook();
    void actionShowActionSheet();
    void switchMapType();
    void doneTapped();

    HotelMapManager mapManager_;
    const std::shared_ptr<const RZSearchOptions> searchOptions_;
    std::shared_ptr<UIButton> calloutView_;
    std::shared_ptr<RZZoomAnimatedTransition> zoomAnimator_;
    bool bottomBarHidden_;
    bool showActionSheetFromCalloutRect_ = false;
};
