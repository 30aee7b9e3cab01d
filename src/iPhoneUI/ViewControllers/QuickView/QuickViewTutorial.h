#pragma once

#include "Platform/Foundation/Object.h"

class QuickViewBackdrop;
class UIView;

// Explains the press on a lifted result. Destroying it removes it from the screen.
class QuickViewTutorial : public Object
{
public:
    // For the texts.
    static double spaceBelowResult(double screenWidth);

    static bool didShowTutorialForCurrentVersion();
    static void markTutorialShown();

    // The user can close it after two seconds.
    QuickViewTutorial(UIView &screen, const UIView &result, std::function<void()> close);
    ~QuickViewTutorial() override;

private:
    void addTexts();
    void animateFingertip();
    void allowClosing();

    const std::shared_ptr<QuickViewBackdrop> backdrop_;
    const std::function<void()> close_;
    bool canClose_ = false;
    Subscription closeDelay_;
};
