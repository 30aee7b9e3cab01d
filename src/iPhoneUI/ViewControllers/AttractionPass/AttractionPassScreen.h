#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Views/UIViewController.h"

class UIButton;

// The base of the pass's screens: a page without a navigation bar, with a close button in its corner.
class AttractionPassScreen : public UIViewController
{
public:
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool accessibilityPerformEscape() override;

protected:
    // Scrolls if it is taller than the screen.
    void showContent(const std::shared_ptr<UIView> &content, const QColor &background, const QColor &closeColor);

private:
    void close();
};

// The screen's primary action.
std::shared_ptr<UIButton> attractionPassButton(TranslationTag title, std::function<void()> tapped);
// A text-only button.
std::shared_ptr<UIButton> attractionPassLink(TranslationTag title, const QColor &color, std::function<void()> tapped);
