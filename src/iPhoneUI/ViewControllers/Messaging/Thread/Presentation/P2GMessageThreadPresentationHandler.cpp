/*
 * Opens threads above whatever is on the screen and closes them again. A request first waits for
 * loading to end, then gets a new thread controller in a navigation controller, which goes into a
 * separate window on a tablet or onto the visible screen otherwise. The window is owned here,
 * whereas threads presented on other screens are tracked by weak pointers, so closeThreads can
 * reach both. The banner has its own window and is independent of the threads.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Presentation/P2GMessageThreadPresentationHandler.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GPushNotificationView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GToastWindow.h"

namespace {

// The root of the tablet's window. It reappears once the thread above it is closed, by whatever means.
class P2GMessageWindowViewController : public UIViewController
{
public:
    explicit P2GMessageWindowViewController(std::function<void()> threadClosed) : threadClosed_(std::move(threadClosed))
    {
    }

    // The root only carries the presented thread; hidden, it does not cover the app behind it.
    void viewDidLoad() override { view()->setHidden(true); }
    void viewDidDisappear(bool animated) override
    {
        UIViewController::viewDidDisappear(animated);
        wasCovered_ = true;
    }
    void viewDidAppear(bool animated) override
    {
        UIViewController::viewDidAppear(animated);
        if (wasCovered_)
            threadClosed_();
    }
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

private:
    const std::function<void()> threadClosed_;
    // Tells the root's first appearance, before the thread is presented, from its return
    // afterwards. Without it the window would be removed as soon as it appeared.
    bool wasCovered_ = false;
};

} // namespace

const std::shared_ptr<P2GMessageThreadPresentationHandler> &P2GMessageThreadPresentationHandler::sharedHandler()
{
    return singleton([] { return std::make_shared<P2GMessageThreadPresentationHandler>(); });
}

// Threads

bool P2GMessageThreadPresentationHandler::messageThreadIsAlreadyOpen(const QString &threadIdentifier) const
{
    return P2GMessageThreadViewController::isThreadVisible(threadIdentifier);
}

void P2GMessageThreadPresentationHandler::presentMessageThread(const QString &threadIdentifier)
{
    // Drops an earlier wait, so the latest request wins: if threads A and B are asked for during
    // loading, B alone opens.
    waiting_.end();
    // A form that is being saved, for example, has to be the topmost screen until it closes.
    if (ApplicationServices::shared().isLoading()) {
        constexpr double secondsBetweenAttempts = 0.5;
        // Goes through the whole method again and so waits anew if loading goes on. Loading that
        // lasts 1.2 seconds is noticed as over at the attempt after 1.5.
        waiting_ =
            Clock::after(secondsBetweenAttempts, [this, threadIdentifier] { presentMessageThread(threadIdentifier); });
        return;
    }
    presentUIForMessageThreadWithIdentifier(threadIdentifier);
}

bool P2GMessageThreadPresentationHandler::presentUIForMessageThreadWithIdentifier(const QString &identifier,
                                                                                  P2GThreadKeyboardMode mode)
{
    // An open thread and a failed lookup both end up as a null model, and so as false.
    const auto model = messageThreadIsAlreadyOpen(identifier)
        ? nullptr
        : P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(identifier);
    if (!model)
        return false;
    RZCrashlyticsWrapper::setSelector("presentUIForMessageThreadWithIdentifier", *this);
    const auto screen = std::make_shared<P2GMessageThreadViewController>(model);
    screen->setKeyboardMode(mode);
    addDismissButton(*screen);
    const auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    // If something is open above the thread in the window, replacing the window would close that
    // too. The new thread is then presented on the visible screen, as on a phone.
    if (Device::isTablet() && !isThreadInWindowCovered()) {
        createWindowForViewController(navigation);
    } else {
        const auto top = RZUI::shared().visibleScreen();
        if (!top)
            return false;
        // Clears out threads closed since, so the list does not grow with every thread opened.
        std::erase_if(presented_, [](const auto &controller) { return controller.expired(); });
        presented_.push_back(navigation);
        top->presentViewController(navigation, true);
    }
    return true;
}

bool P2GMessageThreadPresentationHandler::isThreadInWindowCovered() const
{
    // The root presents the thread, so a second presented controller is something above the
    // thread, such as a sheet. Without a window the answer is false.
    const auto thread = ipadWindow_ ? ipadWindow_->rootViewController()->presentedViewController() : nullptr;
    return thread && thread->presentedViewController();
}

void P2GMessageThreadPresentationHandler::createWindowForViewController(
    const std::shared_ptr<UIViewController> &controller)
{
    removeWindow();
    ipadWindow_ = std::make_shared<UIWindow>();
    ipadWindow_->setRootViewController(
        std::make_shared<P2GMessageWindowViewController>(guarded(this, [this] { removeWindow(); })));
    // One step above the app's normal windows, yet far below the level of alerts.
    ipadWindow_->setWindowLevel(UIWindowLevelNormal + 1);
    // Keeps VoiceOver from reaching the windows behind.
    ipadWindow_->setAccessibilityViewIsModal(true);
    const UIWindow *const key = UIApplication::shared().keyWindow();
    if (key && key->windowLevel() > ipadWindow_->windowLevel())
        ipadWindow_->setHidden(false); // an alert keeps the keyboard until it closes
    else
        ipadWindow_->makeKeyAndVisible();
    // Comes after the window is shown, since UIKit does not present from a view that is outside a
    // visible window.
    ipadWindow_->rootViewController()->presentViewController(controller, true);
}

void P2GMessageThreadPresentationHandler::removeWindow()
{
    // Emptying the member first makes a nested call, for instance from the root's callback, return
    // at once. The local pointer keeps the window alive until it is hidden.
    const auto window = std::exchange(ipadWindow_, nullptr);
    if (!window)
        return;
    cancelScreens(*window->rootViewController());
    window->setHidden(true);
}

void P2GMessageThreadPresentationHandler::closeThreads()
{
    // Otherwise a thread still waiting for loading to end would open after the others were closed.
    waiting_.end();
    removeWindow();
    // Takes the list out before dismissing, so it is already empty if a dismissal leads back here.
    // Threads that are gone, or no longer presented, are skipped.
    for (const auto &controller : std::exchange(presented_, {})) {
        const auto thread = controller.lock();
        // Dismissing from the presenting screen also closes the screens above the thread.
        if (const auto presenter = thread ? thread->presentingViewController() : nullptr)
            presenter->dismissViewController(true);
    }
}

// Banner

void P2GMessageThreadPresentationHandler::showBanner(const QString &title, const QString &subtitle,
                                                     std::function<void()> tapped)
{
    toastWindow_ = std::make_shared<P2GToastWindow>();
    const auto banner = std::make_shared<P2GPushNotificationView>();
    banner->setTapped(std::move(tapped));
    toastWindow_->addSubview(banner);
    toastWindow_->setHidden(false);
    // The member keeps the window alive during the animation; clearing it at the end lets the
    // window go.
    banner->animateInAndOutWithTitle(title, subtitle, guarded(this, [this] { toastWindow_ = nullptr; }));
}
