#pragma once

#include "Platform/Views/UIViewController.h"

class UIButton;

// The start screen's offer to search for tonight's deals around the user.
class DealBannerViewController : public UIViewController
{
public:
    void viewDidLoad() override;

private:
    void searchDeals();

    std::shared_ptr<UIButton> button_; // covers the banner
};
