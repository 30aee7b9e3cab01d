/*
 * Declares the phone's root UI, which keeps the entries, their navigation stacks and the container
 * that shows them. The container is either a side menu or a tab bar, chosen in the constructor and
 * kept from then on.
 */
#pragma once

#include "Shell/RootUI.h"
#include "UI/Navigation/TopLevelScreen.h"

class MoreViewController;
class RZTabBarController;
class ResvanaNavigationController;
class SideMenuViewController;

// The phone's root UI: a side menu or tabs, with a navigation stack per entry.
class RZPhoneUI : public RootUI
{
public:
    // The first entry is the start screen.
    explicit RZPhoneUI(std::vector<TopLevelScreen> screens);
    ~RZPhoneUI() override;

    std::shared_ptr<UIViewController> rootViewController() const override { return root_; }
    // The stack of the start screen, whichever stack is visible. At least one entry must have got
    // a stack.
    ResvanaNavigationController &navigationController() const override { return *stacks_.front().navigation; }

    void closeModalScreens(const std::function<void()> &closed) override;
    void openHomePage() override;
    bool openScreen(const QString &identifier) override;
    void present(const std::shared_ptr<UIViewController> &screen) override;

protected:
    std::vector<UINavigationController *> stacks() const override;
    const UINavigationController *visibleStack() const override;

private:
    struct Stack
    {
        // Points into screens_ and doesn't own the entry.
        const TopLevelScreen *screen;
        std::shared_ptr<ResvanaNavigationController> navigation;
    };

    void makeMenu();
    void makeTabs();
    void select(const Stack &stack);

    // Must stay unchanged while stacks_ exists, because a reallocation would leave the pointers in
    // the stacks dangling.
    const std::vector<TopLevelScreen> screens_;
    std::vector<Stack> stacks_;
    // The same object as menu_ or tabs_, kept under the base type.
    std::shared_ptr<UIViewController> root_;
    std::shared_ptr<SideMenuViewController> menu_; // null when tabs are used
    std::shared_ptr<RZTabBarController> tabs_;
    // Null when the side menu is used.
    std::shared_ptr<MoreViewController> more_;
};
