/*
 * Keeps the registered descriptions of parts and buttons beside the views made from them, so that
 * buttons can be remade at any time.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/FeatureRegistry.h"

// The start screen.
class StartupViewController : public UIViewController
{
public:
    StartupViewController(std::vector<StartScreenPart> parts, std::vector<StartScreenButton> buttons);

    void viewDidLoad() override;
    void languageDidChange() override;

private:
    void showSellingPoints();
    void makeButtons();
    void showButtons();

    const std::vector<StartScreenPart> registeredParts_;
    const std::vector<StartScreenButton> registeredButtons_;
    std::shared_ptr<UIStackView> parts_, sellingPoints_;
    // Made from registeredButtons_ in the same order; showButtons relies on matching indexes.
    std::vector<std::shared_ptr<UIBarButtonItem>> buttons_;
    Subscription figuresObserver_;
    // Replaced together with buttons_.
    Subscriptions buttonObservers_;
};
