/*
 * Wraps a given view controller as a keyboard replacement: the constructor stores it, and
 * viewDidLoad attaches it as a child shown in this controller's own view.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GInputViewController.h"

#include "UI/Presentation/ChildViewController.h"

P2GInputViewController::P2GInputViewController(std::shared_ptr<UIViewController> rootViewController)
    : rootViewController_(std::move(rootViewController))
{
    Q_ASSERT(rootViewController_);
}

void P2GInputViewController::viewDidLoad()
{
    UIInputViewController::viewDidLoad();
    attachChildViewController(*this, rootViewController_, *view());
}
