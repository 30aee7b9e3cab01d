#pragma once

#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/TranslatedScreen.h"

// The start screen.
class StartupViewController : public UIViewController, public TranslatedScreen
{
public:
    explicit StartupViewController(std::vector<StartScreenPart> parts);

    void viewDidLoad() override;
    void languageChange() override;

private:
    void showSellingPoints();

    const std::vector<StartScreenPart> registeredParts_;
    std::shared_ptr<UIStackView> parts_, sellingPoints_;
    Subscription figuresObserver_;
};
