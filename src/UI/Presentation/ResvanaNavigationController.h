#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"

class RZNavigationControllerObserver;

// For screens that can veto the back button.
class RZBackButtonHandler
{
public:
    virtual ~RZBackButtonHandler() = default;
    virtual bool navigationControllerShouldPopOnBackButton(UINavigationController &controller) = 0;
};

// The application's navigation controller, with the brand style and observers that are called before a push or pop.
class ResvanaNavigationController : public UINavigationController
{
public:
    explicit ResvanaNavigationController(const std::shared_ptr<UIViewController> &root = nullptr);

    void addNavigationObserver(const Weak<RZNavigationControllerObserver> &observer);
    void removeNavigationObserver(const RZNavigationControllerObserver *observer);

    void pushViewController(const std::shared_ptr<UIViewController> &controller, bool animated) override;
    std::shared_ptr<UIViewController> popViewController(bool animated) override;
    Controllers popToViewController(const std::shared_ptr<UIViewController> &controller, bool animated) override;
    bool navigationBarShouldPopItem(UINavigationBar &bar, UINavigationItem &item) override;

private:
    bool everyObserver(const std::function<bool(RZNavigationControllerObserver &)> &agrees) const;

    std::vector<Weak<RZNavigationControllerObserver>> observers_;
};

// A navigation controller that is presented as a form sheet.
std::shared_ptr<ResvanaNavigationController> inFormSheet(const std::shared_ptr<UIViewController> &root);
