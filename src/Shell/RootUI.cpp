#include "Shell/RootUI.h"

#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/TranslatedScreen.h"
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
    for (auto screen = visibleScreen(); screen; screen = screen->presentingViewController()) {
        if (screen->presentedViewController())
            lowest = screen;
    }
    if (lowest)
        lowest->dismissViewController(false);
}

std::shared_ptr<UIViewController> RootUI::homePage() const
{
    return replacedHomePage_ ? replacedHomePage_ : navigationController().viewControllers().front();
}

void RootUI::replaceHomePage(const std::shared_ptr<UIViewController> &screen)
{
    if (!screen && !replacedHomePage_)
        return;
    const auto startScreen = homePage();
    auto stack = navigationController().viewControllers();
    stack.front() = screen ? screen : startScreen;
    replacedHomePage_ = screen ? startScreen : nullptr;
    navigationController().setViewControllers(stack);
    if (!screen)
        ::languageChange(*startScreen); // it may have missed one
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
