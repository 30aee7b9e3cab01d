#pragma once

#include "Platform/TextInput/Keyboard/UIInputViewController.h"

// Shows another view controller in place of the keyboard.
class P2GInputViewController : public UIInputViewController
{
public:
    // Not null.
    explicit P2GInputViewController(std::shared_ptr<UIViewController> rootViewController);

    const std::shared_ptr<UIViewController> &rootViewController() const { return rootViewController_; }
    void viewDidLoad() override;

private:
    const std::shared_ptr<UIViewController> rootViewController_;
};
