/*
 * Declares a container that arranges its controllers by their order in one list.
 */
#pragma once

#include "Platform/Views/UIViewController.h"

// Shows a master and a detail controller side by side.
class UISplitViewController : public UIViewController
{
public:
    using Controllers = std::vector<std::shared_ptr<UIViewController>>;

    const Controllers &viewControllers() const { return controllers_; }
    void setViewControllers(Controllers controllers);
    // Keeps the first controller and replaces what follows it; does nothing while the list is
    // empty.
    void showDetailViewController(const std::shared_ptr<UIViewController> &controller);

    void loadView() override;
    UIViewController *childViewControllerForStatusBarHidden() const override;

private:
    void arrange();

    Controllers controllers_;
};

UISplitViewController *splitViewController(const UIViewController &controller);
