#pragma once

#include "Platform/Views/UIViewController.h"

enum class ThanksForSubmittingKind { Photo, Review, CheckIn };

// Confirms that a post about a property was sent. The owner closes the screen.
class ThanksForSubmittingViewController : public UIViewController
{
public:
    explicit ThanksForSubmittingViewController(ThanksForSubmittingKind kind);

    std::function<void()> callback;

    void loadView() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void done();

    const ThanksForSubmittingKind kind_;
};
