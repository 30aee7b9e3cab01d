/*
 * Closes screens across the navigation stacks and above them, and swaps the screen at the bottom
 * of the start stack. Closing the whole UI runs in a fixed order, first questions, then modal
 * screens, then the stacks, and the caller goes on in a callback. The subclass supplies the
 * stacks, and replacedHomePage_ holds the start screen while another one is in its place.
 */
#include "Shell/RootUI.h"

#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Navigation/SharedScreen.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"

void RootUI::resetAppData()
{
    // closeHiddenScreens spares whichever stack is visible, so the home page is opened first.
    openHomePage();
    closeHiddenScreens();
    if (StartSearch *form = startSearch()) {
        form->reset();
        form->actionUpdateLocation();
    }
}

void RootUI::closeScreens(std::function<void()> next)
{
    cancelQuestions();
    // The stacks are cleared only once the modal screens are gone. closeStack keeps the lowest
    // screen, which may be a replacement, so the start screen is put back after it.
    closeModalScreens(guarded(this, [this, next = std::move(next)] {
        for (UINavigationController *stack : stacks())
            closeStack(*stack);
        replaceHomePage(nullptr);
        next();
    }));
}

void RootUI::closeStack(UINavigationController &stack)
{
    const auto screens = stack.viewControllers();
    // Cancels from the top down, including the lowest screen, which stays. The stack must not be
    // empty.
    for (const auto &screen : std::views::reverse(screens))
        cancelScreens(*screen);
    stack.popToViewController(screens.front(), false);
}

void RootUI::closeModalScreens(const std::function<void()> &closed)
{
    // If the root presents A and A presents B, the walk goes B, A, root and ends with the root as
    // the lowest, so one dismissal covers both A and B.
    std::shared_ptr<UIViewController> lowest;
    for (auto screen = visibleViewController(rootViewController()); screen;
         screen = screen->presentingViewController()) {
        if (screen->presentedViewController())
            lowest = screen;
    }
    if (!lowest)
        return closed();
    cancelScreens(*lowest->presentedViewController());
    lowest->dismissViewController(false, closed);
}

void RootUI::closeScreensOfFormerUser()
{
    cancelAlertsOfEndedSessions();
    for (UINavigationController *stack : stacks())
        keepSharedScreens(*stack);
}

void RootUI::closeHiddenScreens()
{
    for (UINavigationController *stack : stacks()) {
        if (stack != visibleStack())
            closeStack(*stack);
    }
}

std::shared_ptr<UIViewController> RootUI::homePage() const
{
    return replacedHomePage_ ? replacedHomePage_ : navigationController().viewControllers().front();
}

void RootUI::replaceHomePage(const std::shared_ptr<UIViewController> &screen)
{
    if (!screen && !replacedHomePage_)
        return;
    // homePage() returns the start screen S even after A has replaced it. Replacing A with B
    // therefore still keeps S, and null brings S back.
    const auto startScreen = homePage();
    auto stack = navigationController().viewControllers();
    stack.front() = screen ? screen : startScreen;
    replacedHomePage_ = screen ? startScreen : nullptr;
    navigationController().setViewControllers(stack);
    sideMenuItem(navigationController()).setTitle([title = screen ? "search"_tag : "home"_tag] { return title; });
}

std::shared_ptr<UIViewController> RootUI::visibleScreen() const
{
    return visibleViewController(rootViewController());
}

bool RootUI::isUserBusy() const
{
    const auto visible = visibleScreen();
    if (visible && visible->presentingViewController())
        return true;
    const UINavigationController *stack = visibleStack();
    // A reservation form counts even with other screens above it, but not in a hidden stack.
    return stack && std::ranges::any_of(stack->viewControllers(), [](const auto &screen) {
               return dynamic_cast<const ReservationFormScreen *>(screen.get()) != nullptr;
           });
}

StartSearch *RootUI::startSearch() const
{
    for (const auto &part : homePage()->childViewControllers()) {
        if (auto *form = dynamic_cast<StartSearch *>(part.get()))
            return form;
    }
    return nullptr;
}
