#pragma once

#include "Platform/Views/UIViewController.h"

class UIButton;

// Shows one of two screens, with a button that flips to the other. Both must implement RZSceneSwitchItem. A subclass
// arranges the content view and the button.
class RZFlipController : public UIViewController
{
public:
    RZFlipController();

    const std::shared_ptr<UIViewController> &frontViewController() const { return front_; }
    // Does nothing unless the controller is the hidden one.
    void switchToViewController(const UIViewController &controller, bool animated);

    void viewDidLoad() override;
    UIViewController *childViewControllerForStatusBarHidden() const override { return front_.get(); }

protected:
    // Call it before the view is loaded.
    void setViewControllers(std::shared_ptr<UIViewController> front, std::shared_ptr<UIViewController> back);
    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    const std::shared_ptr<UIButton> &flipButton() const { return flipButton_; }
    void updateFlipButton();

private:
    void attachFront();
    void detachBack();

    std::shared_ptr<UIViewController> front_, back_;
    const std::shared_ptr<UIView> contentView_;
    const std::shared_ptr<UIButton> flipButton_;
    bool isFlipped_ = false;
};

// The flip controller that contains a screen, or null.
RZFlipController *sceneSwitchController(const UIViewController &controller);
