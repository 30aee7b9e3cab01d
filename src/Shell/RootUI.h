#pragma once

#include "UI/Navigation/RZUI.h"

class ResvanaNavigationController;

// What the application delegate needs of the phone's and the tablet's root UI, and what the two have in common.
class RootUI : public RZUI
{
public:
    virtual std::shared_ptr<UIViewController> rootViewController() const = 0;
    // A new session starts.
    virtual void resetAppData();
    virtual void languageChange() = 0;
    // The start screen's navigation stack.
    virtual ResvanaNavigationController &navigationController() const = 0;

    void hideModalScreens() override;
    void replaceHomePage(const std::shared_ptr<UIViewController> &screen) override;
    std::shared_ptr<UIViewController> homePage() const override;
    std::shared_ptr<UIViewController> visibleScreen() const override;
    StartSearch *startSearch() const override;

private:
    std::shared_ptr<UIViewController> replacedHomePage_; // null while the start screen is in its place
};
