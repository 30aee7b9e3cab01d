#include "Shell/RootUI.h"

#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/VisibleViewController.h"

void RootUI::resetAppData()
{
    openHomePage();
    if (StartSearch *form = startSearch()) {
        form->resetDatePicker();
        form->actionUpdateLocation();
    }
}

void RootUI::hideModalScreens()
{
    std::shared_ptr<UIViewController> lowest;
    for (auto screen = visibleScreen(); screen; screen = screen->presentingViewController())
        lowest = screen->presentedViewController() ? screen : lowest;
    if (lowest)
        lowest->dismissViewController(false);
}

std::shared_ptr<UIViewController> RootUI::visibleScreen() const
{
    return visibleViewController(rootViewController());
}

StartSearch *RootUI::startSearch() const
{
    for (const auto &part : homePage()->childViewControllers()) {
        if (auto *form = dynamic_cast<StartSearch *>(part.get()))
            return form;
    }
    return nullptr;
}
