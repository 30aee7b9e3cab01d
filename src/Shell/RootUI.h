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
    RootUI();

    virtual std::shared_ptr<UIViewController> rootViewController() const = 0;
    // A new session starts.
    virtual void resetAppData();
    virtual void languageChange() = 0;
    // The start screen's navigation stack.
    virtual ResvanaNavigationController &navigationController() const = 0;

    void closeScreens(std::function<void()> next) override;
    void closeHiddenScreens() override;
    void hideModalScreens() override
    {
        closeModalScreens([] {});
    }
    void replaceHomePage(const std::shared_ptr<UIViewController> &screen) override;
    std::shared_ptr<UIViewController> homePage() const override;
    std::shared_ptr<UIViewController> visibleScreen() const override;
    bool isUserBusy() const override;
    StartSearch *startSearch() const override;

protected:
    // Calls `closed` after the last dismissal, which may have to wait for a running transition.
    virtual void closeModalScreens(const std::function<void()> &closed);
    // The navigation stacks of all menu entries. The user sees at most one of them.
    virtual std::vector<UINavigationController *> stacks() const = 0;
    virtual const UINavigationController *visibleStack() const = 0;
    // Keeps the lowest screens.
    static void closeStack(UINavigationController &stack, size_t kept = 1);
    // By then the store has only the device's reservations and those of the current user.
    virtual void closeScreensOfFormerUsers();
    // Whether it or a screen in it is a UserScreen of another user, or about a reservation that the store doesn't have.
    static bool isOfFormerUser(UIViewController &controller);

private:
    void sessionEnded(AccountSession::End reason);
    void userProfileChanged();

    std::shared_ptr<UIViewController> replacedHomePage_; // null while the start screen is in its place
    // The visible stack may belong to a user whose session has ended, or whose token has expired.
    bool hasEndedSession_ = false, hasExpiredScreens_ = false;
    QString latestUser_;
    Subscription sessionEnd_, profileChanges_;
};
