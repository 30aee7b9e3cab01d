#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"

class UIButton;
class UILabel;

// The start screen's offer to search for tonight's deals around the user.
class DealBannerViewController : public UIViewController, public TranslatedScreen
{
public:
    void viewDidLoad() override;
    void languageChange() override;

private:
    void searchDeals();

    std::shared_ptr<UILabel> caption_;
    std::shared_ptr<UIButton> button_; // covers the banner
};
