#pragma once

#include "Platform/Views/UIStackView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"

class StartSearch;
class UILabel;

// Where the traveller begins.
class StartupViewController : public UIViewController, public TranslatedScreen
{
public:
    StartupViewController();

    void viewDidLoad() override;
    void languageChange() override;

    // Null without a search form.
    StartSearch *search() const;

private:
    std::shared_ptr<UIView> makePicture();
    void showSellingPoints();

    std::shared_ptr<UILabel> headline_;
    std::shared_ptr<UIStackView> parts_, sellingPoints_;
    Subscription figuresChange_;
};
