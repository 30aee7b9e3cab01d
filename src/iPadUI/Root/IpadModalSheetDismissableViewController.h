#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "iPadUI/Root/IPadModelViewController.h"

// A sheet that a tap beside it closes too. Not used yet.
class IpadModalSheetDismissableViewController : public IPadModelViewController, public UIGestureRecognizerDelegate
{
public:
    using IPadModelViewController::IPadModelViewController;

    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    bool gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch) override;
    void removeTapHandler();

    std::shared_ptr<UIGestureRecognizer> dismissTapRecognizer_;
};
