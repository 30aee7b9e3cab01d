#pragma once

#include "Shell/RootUI.h"
#include "UI/Navigation/TopLevelScreen.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPadUI/Root/IPadViewController.h"

// The tablet's root UI: one navigation stack, which begins with the start screen.
class RZTabletUI : public RootUI
{
public:
    // The first entry is the phone's start screen, and isn't used.
    explicit RZTabletUI(std::vector<TopLevelScreen> screens);
    ~RZTabletUI() override;

    std::shared_ptr<UIViewController> rootViewController() const override;
    ResvanaNavigationController &navigationController() const override { return *navigation_; }
    void closeModalScreens(const std::function<void()> &closed) override;
    void openHomePage() override;
    bool openScreen(const QString &identifier) override;
    void present(const std::shared_ptr<UIViewController> &screen) override;
    // Also in a popover, or in the window of its own in which a message thread covers the other screens.
    std::shared_ptr<UIViewController> visibleScreen() const override;
    bool isUserBusy() const override;

protected:
    void closeScreensOfFormerUser() override;
    std::vector<UINavigationController *> stacks() const override { return {navigation_.get()}; }
    const UINavigationController *visibleStack() const override { return navigation_.get(); }

private:
    IPadViewController &topScreen() const;
    void show(const TopLevelScreen &entry, IPadViewController &from);

    const std::vector<TopLevelScreen> screens_;
    const std::shared_ptr<ResvanaNavigationController> navigation_;
};
