/*
 * Puts observers between callers and the standard navigation controller. A push informs them and
 * always goes ahead, while a pop goes ahead only if none refuses. The back button has a check of
 * its own, which begins with the screen on top. After a push, the heap is prepared for the next
 * screen once a delay has passed.
 */
#include "UI/Presentation/ResvanaNavigationController.h"

#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/Presentation/RZNavigationControllerObserver.h"

namespace {

// Held in a singleton, so the timer belongs to no single navigation controller and one of them can
// go away while it is pending.
struct HeapPreparation
{
    Subscription timer;
};

} // namespace

// Later, because the screen that opens has to be painted first.
static void prepareForNextScreen()
{
    constexpr double delay = 1;
    singleton<HeapPreparation>().timer = Clock::after(delay, prepareHeapForNextScreen);
}

ResvanaNavigationController::ResvanaNavigationController(const std::shared_ptr<UIViewController> &root)
    : UINavigationController(root)
{
    setResvanaStyle(*navigationBar());
}

void ResvanaNavigationController::addNavigationObserver(const Weak<RZNavigationControllerObserver> &observer)
{
    // Removing first keeps an observer from being listed, and so called, twice.
    removeNavigationObserver(observer.get());
    observers_.push_back(observer);
}

void ResvanaNavigationController::removeNavigationObserver(const RZNavigationControllerObserver *observer)
{
    // Entries whose observer is gone are dropped too, so the list is tidied whenever an observer
    // is added or removed.
    std::erase_if(observers_, [&](const auto &other) { return !other || other == observer; });
}

bool ResvanaNavigationController::everyObserver(
    const std::function<bool(RZNavigationControllerObserver &)> &agrees) const
{
    const auto observers = observers_; // a callback may add or remove observers
    // An observer that is gone counts as agreeing, even if an earlier callback destroyed it. The
    // first refusal ends the search: if the second of three refuses, the third isn't asked.
    return std::ranges::all_of(observers, [&](const auto &observer) { return !observer || agrees(*observer.get()); });
}

void ResvanaNavigationController::pushViewController(const std::shared_ptr<UIViewController> &controller, bool animated)
{
    // The answer is always true, so that no observer is skipped.
    everyObserver([&](auto &observer) {
        observer.willPushViewController(*this, controller);
        return true;
    });
    UINavigationController::pushViewController(controller, animated);
    prepareForNextScreen();
}

std::shared_ptr<UIViewController> ResvanaNavigationController::popViewController(bool animated)
{
    const bool mayPop = everyObserver([&](auto &observer) { return observer.shouldPop(*this); });
    // A null result can therefore mean a veto, and callers shouldn't assume that a screen was
    // removed.
    return mayPop ? UINavigationController::popViewController(animated) : nullptr;
}

UINavigationController::Controllers
ResvanaNavigationController::popToViewController(const std::shared_ptr<UIViewController> &controller, bool animated)
{
    const bool mayPop =
        everyObserver([&](auto &observer) { return observer.shouldPopToViewController(*this, controller); });
    // A veto gives an empty list.
    return mayPop ? UINavigationController::popToViewController(controller, animated) : Controllers();
}

bool ResvanaNavigationController::navigationBarShouldPopItem(UINavigationBar &, UINavigationItem &item)
{
    // Holding the pointer keeps the screen alive while its handler runs, even if the handler
    // changes the stack.
    const auto top = topViewController();
    auto *screen = dynamic_cast<RZBackButtonHandler *>(top.get());
    // A screen that isn't a RZBackButtonHandler agrees. If the screen refuses, the observers
    // aren't asked.
    return (!screen || screen->navigationControllerShouldPopOnBackButton(*this))
        && everyObserver([&](auto &observer) { return observer.navigationBarShouldPopItem(*this, item); });
}

std::shared_ptr<ResvanaNavigationController> inFormSheet(const std::shared_ptr<UIViewController> &root)
{
    // The style is set on the navigation controller and not on the root, because it is the one
    // that gets presented.
    auto navigation = std::make_shared<ResvanaNavigationController>(root);
    navigation->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
    return navigation;
}
