#pragma once

#include "UI/Navigation/SideMenuViewController.h"

class UINavigationController;

// The application on a phone: a menu, and behind each of its entries a stack of screens.
class RZPhoneUI
{
public:
    RZPhoneUI();

    const std::shared_ptr<SideMenuViewController> &rootViewController() const { return menu_; }
    // The one with the start screen.
    std::shared_ptr<UINavigationController> navigationController() const;

    void hideModalScreens();
    void openHomePage();
    void languageChange();

private:
    void nameScreens();

    const std::shared_ptr<SideMenuViewController> menu_;
};
