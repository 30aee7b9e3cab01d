#pragma once

#include "Shell/RootUI.h"
#include "UI/Navigation/TopLevelScreen.h"

class IPadViewController;
class ResvanaNavigationController;
class UIView;

// The tablet's root UI: one navigation stack, which begins with the start screen. The other menu entries are listed in
// a popover at the account button.
class RZTabletUI : public RootUI
{
public:
    // The first entry is the phone's start screen, and isn't used.
    explicit RZTabletUI(std::vector<TopLevelScreen> screens);
    ~RZTabletUI() override;

    std::shared_ptr<UIViewController> rootViewController() const override;
    void hideModalScreens() override;
    void openHomePage() override;
    bool openScreen(const QString &identifier) override;
    void present(const std::shared_ptr<UIViewController> &screen) override;
    std::shared_ptr<UIViewController> homePage() const override;
    void resetAppData() override;
    void languageChange() override;

private:
    IPadViewController &topScreen() const;
    bool showAccountMenu(UIViewController &from, const std::shared_ptr<UIView> &source);
    void show(const TopLevelScreen &entry, IPadViewController &from);

    const std::vector<TopLevelScreen> screens_;
    const std::shared_ptr<ResvanaNavigationController> navigation_;
    Subscription accountMenuRoute_;
};
