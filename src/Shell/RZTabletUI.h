#pragma once

#include "Shell/RootUI.h"
#include "UI/Navigation/TopLevelScreen.h"

class IPadViewController;
class ResvanaNavigationController;

// The tablet's root UI: one navigation stack, which begins with the start screen.
class RZTabletUI : public RootUI
{
public:
    // The first entry is the phone's start screen, and isn't used.
    explicit RZTabletUI(std::vector<TopLevelScreen> screens);
    ~RZTabletUI() override;

    std::shared_ptr<UIViewController> rootViewController() const override;
    ResvanaNavigationController &navigationController() const override { return *navigation_; }
    void hideModalScreens() override;
    void openHomePage() override;
    bool openScreen(const QString &identifier) override;
    void present(const std::shared_ptr<UIViewController> &screen) override;
    void resetAppData() override;
    void languageChange() override;

private:
    IPadViewController &topScreen() const;
    void show(const TopLevelScreen &entry, IPadViewController &from);

    const std::vector<TopLevelScreen> screens_;
    const std::shared_ptr<ResvanaNavigationController> navigation_;
};
