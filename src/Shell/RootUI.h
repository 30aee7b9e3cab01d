#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Object.h"
#include "UI/Navigation/RZUI.h"

class ResvanaNavigationController;
class UINavigationController;

// What the application delegate needs of the phone's and the tablet's root UI, and what the two have in common.
class RootUI : public RZUI, public Object
{
public:
    virtual std::shared_ptr<UIViewController> rootViewController() const = 0;
    // A new session starts.
    void resetAppData();
    // The start screen's navigation stack.
    virtual ResvanaNavigationController &navigationController() const = 0;

    void closeScreens(std::function<void()> next) override;
    void closeHiddenScreens() override;
    void closeModalScreens(const std::function<void()> &closed) override;
    void replaceHomePage(const std::shared_ptr<UIViewController> &screen) override;
    std::shared_ptr<UIViewController> homePage() const override;
    std::shared_ptr<UIViewController> visibleScreen() const override;
    bool isUserBusy() const override;
    StartSearch *startSearch() const override;

protected:
    // The navigation stacks of all menu entries. The user sees at most one of them.
    virtual std::vector<UINavigationController *> stacks() const = 0;
    virtual const UINavigationController *visibleStack() const = 0;
    // Cancels all screens, and removes all but the lowest.
    static void closeStack(UINavigationController &stack);
    virtual void closeScreensOfFormerUser();

private:
    std::shared_ptr<UIViewController> replacedHomePage_; // null while the start screen is in its place
    const Subscription userChange_ = AccountSession::onUserChange([this] { closeScreensOfFormerUser(); });
};
