#pragma once

#include "Platform/Views/UIViewController.h"

class UIButton;

// Shows one of two screens, with a floating button that flips to the other. Both must implement RZSceneSwitchItem.
class RZFlipController : public UIViewController
{
public:
    // The button covers part of this strip along the bottom edge.
    static constexpr double buttonAreaHeight = 72;

    RZFlipController();

    const std::shared_ptr<UIViewController> &frontViewController() const { return front_; }
    // Does nothing unless the controller is the hidden one.
    void switchToViewController(const UIViewController &controller, bool animated);

    void viewDidLoad() override;
    UIViewController *childViewControllerForStatusBarHidden() const override { return front_.get(); }

protected:
    // Call it before the view is loaded.
    void setViewControllers(std::shared_ptr<UIViewController> front, std::shared_ptr<UIViewController> back);
    void updateFlipButton();

private:
    void addFlipButton();
    void attachFront();
    void detachBack();

    std::shared_ptr<UIViewController> front_, back_;
    const std::shared_ptr<UIButton> flipButton_;
    bool isFlipped_ = false;
};

// The flip controller that contains a screen, or null.
RZFlipController *sceneSwitchController(const UIViewController &controller);
