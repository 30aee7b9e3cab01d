#include "Shell/RootUI.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Navigation/StayScreen.h"
#include "UI/Navigation/UserScreen.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/ReadingDirection.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/TranslatedScreen.h"
#include "UI/Presentation/VisibleViewController.h"

RootUI::RootUI()
    : sessionEnd_(AccountSession::onEnd([this](AccountSession::End reason) { sessionEnded(reason); })),
      profileChanges_(
          NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { userProfileChanged(); }))
{
}

void RootUI::resetAppData()
{
    openHomePage();
    if (StartSearch *form = startSearch()) {
        form->resetDatePicker();
        form->actionUpdateLocation();
    }
}

void RootUI::closeScreens(std::function<void()> next)
{
    cancelQuestions();
    closeModalScreens(guarded(this, [this, next = std::move(next)] {
        for (UINavigationController *stack : stacks())
            closeStack(*stack);
        replaceHomePage(nullptr);
        next();
    }));
}

void RootUI::closeStack(UINavigationController &stack, size_t kept)
{
    const auto screens = stack.viewControllers();
    for (size_t index = screens.size(); index-- > kept;)
        cancelScreens(*screens[index]);
    if (screens.size() > kept)
        stack.popToViewController(screens[kept - 1], false);
}

void RootUI::closeModalScreens(const std::function<void()> &closed)
{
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

// The end of a session

// The user may have signed out on the visible screen, such as a form, which then adapts itself.
void RootUI::sessionEnded(AccountSession::End reason)
{
    hasEndedSession_ = true;
    hasExpiredScreens_ = reason == AccountSession::End::TokenExpired;
    closeHiddenScreens();
}

void RootUI::userProfileChanged()
{
    if (hasExpiredScreens_ && !RequestIdentity::current().isSignedIn())
        return; // the same user probably signs in again
    const QString user = RZUserProfileService::instance().authEmail();
    const bool isSameUser = hasExpiredScreens_ && user == latestUser_;
    if (std::exchange(hasExpiredScreens_, false))
        closeHiddenScreens();
    if (std::exchange(hasEndedSession_, false) && !isSameUser) {
        cancelAlertsOfEndedSessions();
        closeScreensOfFormerUsers();
    }
    latestUser_ = user;
}

bool RootUI::isOfFormerUser(UIViewController &controller)
{
    const auto *const stay = dynamic_cast<const StayScreen *>(&controller);
    const auto *const screen = dynamic_cast<const UserScreen *>(&controller);
    return (stay && stay->hasStay()
            && !AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(stay->resvanaIdentifier()))
        || (screen && screen->isOfFormerUser())
        || std::ranges::any_of(controller.childViewControllers(),
                               [](const auto &child) { return isOfFormerUser(*child); });
}

void RootUI::closeScreensOfFormerUsers()
{
    if (!rootViewController())
        return;
    std::shared_ptr<UIViewController> below; // the lowest sheet or popover with such a screen
    for (auto screen = visibleScreen(); screen; screen = screen->presentingViewController()) {
        const auto presented = screen->presentedViewController();
        if (presented && isOfFormerUser(*presented))
            below = screen;
    }
    if (below) {
        cancelScreens(*below->presentedViewController());
        below->dismissViewController(false);
    }
    for (UINavigationController *stack : stacks()) {
        const auto screens = stack->viewControllers();
        const auto lowest = std::ranges::find_if(screens, [](const auto &each) { return isOfFormerUser(*each); });
        if (lowest != screens.begin() && lowest != screens.end())
            closeStack(*stack, size_t(lowest - screens.begin()));
    }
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
    const auto startScreen = homePage();
    auto stack = navigationController().viewControllers();
    stack.front() = screen ? screen : startScreen;
    replacedHomePage_ = screen ? startScreen : nullptr;
    navigationController().setViewControllers(stack);
    if (!screen) { // it may have missed a change
        updateReadingDirection(*startScreen);
        ::languageChange(*startScreen);
    }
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
