/*
 * Declares the presentation that keeps the presenter visible under a dimming layer.
 */
#pragma once

#include "Platform/Views/Presentation/UIPresentationController.h"

// Dims the screen behind a custom alert.
class RZCustomAlertPresentationController : public UIPresentationController
{
public:
    RZCustomAlertPresentationController(const std::shared_ptr<UIViewController> &presented,
                                        const std::shared_ptr<UIViewController> &presenting);

    bool shouldPresentInFullscreen() const override { return false; }
    // The presenter's view has to stay, as it shows through the dimming.
    bool shouldRemovePresentersView() const override { return false; }
    void presentationTransitionWillBegin() override;
    void dismissalTransitionWillBegin() override;
    void containerViewWillLayoutSubviews() override;

private:
    // Goes to alpha 0.4 or back to 0.
    void setDimmed(bool dimmed);

    // The same view serves both transitions.
    const std::shared_ptr<UIView> backgroundDimmingView_;
};
