/*
 * Closes the sheet on a tap beside it. The recognizer hangs on the window, because the sheet's own
 * view gets no touches from outside its bounds, and it stays there from viewDidAppear() to
 * viewWillDisappear().
 */
#include "iPadUI/Root/IpadModalSheetDismissableViewController.h"

#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIWindow.h"

void IpadModalSheetDismissableViewController::viewDidAppear(bool animated)
{
    IPadModelViewController::viewDidAppear(animated);
    // Appearing twice in a row would otherwise leave a second recognizer on the window.
    removeTapHandler();
    dismissTapRecognizer_ =
        std::make_shared<UITapGestureRecognizer>(guarded(this, [this] { dismissViewController(true); }));
    dismissTapRecognizer_->setDelegate(this);
    dismissTapRecognizer_->setCancelsTouchesInView(false);
    view()->window()->addGestureRecognizer(dismissTapRecognizer_);
}

void IpadModalSheetDismissableViewController::viewWillDisappear(bool animated)
{
    IPadModelViewController::viewWillDisappear(animated);
    removeTapHandler();
}

bool IpadModalSheetDismissableViewController::gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch)
{
    // While the sheet presents something itself, a tap outside belongs to that and must not close
    // the sheet underneath.
    return !presentedViewController() && !view()->bounds().contains(touch.locationIn(view().get()));
}

void IpadModalSheetDismissableViewController::removeTapHandler()
{
    const auto recognizer = std::exchange(dismissTapRecognizer_, nullptr);
    if (recognizer && recognizer->view())
        recognizer->view()->removeGestureRecognizer(recognizer.get());
}
