/*
 * Shows each alert in a window of its own and closes that window when the alert goes. The window
 * is owned by a global list, while the alert carries a record with a weak reference to it, the
 * account session at the time and the subscription that notices the dismissal. The cancel
 * functions walk the list, look at the alert in each window and dismiss those that match a
 * condition.
 */
#include "UI/Presentation/Alerts/AlertWindow.h"

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

namespace {

// Owns the windows: a window owned by its alert, which it shows, would never be freed.
struct OpenAlertWindows
{
    std::vector<std::shared_ptr<UIWindow>> windows;
};

struct AlertWindow
{
    std::weak_ptr<UIWindow> window;
    AccountSession session = AccountSession::current();
    Subscription alertDismissal;
};

// Marks an alert that isn't about the screen below.
struct Notice
{
};

// Takes orientation and status bar style from the screen behind it.
class Backdrop : public UIViewController
{
public:
    bool shouldAutorotate() const override { return false; }
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIApplication::shared().statusBarStyle(); }
    bool prefersStatusBarHidden() const override { return UIApplication::shared().isStatusBarHidden(); }
};

} // namespace

std::shared_ptr<UIWindow> alertWindow(const UIViewController &alert)
{
    const auto *shown = alert.attachedIfAny<AlertWindow>();
    return shown ? shown->window.lock() : nullptr;
}

static void cancelAlerts(bool (*isChosen)(const UIAlertController &alert))
{
    // A copy, because cancelling an alert can remove its window from the list during the loop.
    const auto windows = singleton<OpenAlertWindows>().windows;
    for (const auto &window : windows) {
        const auto shown = window->rootViewController()->presentedViewController();
        // Null if nothing is presented or if it's another kind of controller; such windows are
        // left alone.
        const auto alert = std::dynamic_pointer_cast<UIAlertController>(shown);
        if (alert && isChosen(*alert))
            alert->accessibilityPerformEscape();
    }
}

void cancelQuestions()
{
    // An alert with a single button only informs, so it takes at least two to count as a question.
    // One with "No" and "Yes" is cancelled unless it's marked as a notice.
    cancelAlerts(
        [](const UIAlertController &alert) { return alert.actions().size() > 1 && !alert.attachedIfAny<Notice>(); });
}

void cancelAlertsOfEndedSessions()
{
    // Neither the number of buttons nor the notice mark matters here, only the session.
    cancelAlerts([](const UIAlertController &alert) {
        const auto *shown = alert.attachedIfAny<AlertWindow>();
        return shown && !shown->session.isCurrent();
    });
}

void show(const std::shared_ptr<UIAlertController> &alert)
{
    showInAlertWindow(alert, std::make_shared<Backdrop>());
}

void showNotice(const std::shared_ptr<UIAlertController> &notice)
{
    // The call itself attaches the mark that cancelQuestions() looks for.
    notice->attached<Notice>();
    show(notice);
}

void showInAlertWindow(const std::shared_ptr<UIViewController> &alert, const std::shared_ptr<UIViewController> &from)
{
    // An alert that is already presented must not get a second window.
    if (alert->presentingViewController())
        return;
    const auto window = std::make_shared<UIWindow>();
    singleton<OpenAlertWindows>().windows.push_back(window);
    // The session isn't listed, so its default initializer records the one that is current now.
    // The raw pointer in the callback avoids a cycle, as the alert holds the subscription.
    alert->attached<AlertWindow>() = {.window = window,
                                      .alertDismissal = alert->observe("visible", [alert = alert.get()] {
                                          const auto window = alertWindow(*alert);
                                          if (alert->isVisible() || !window)
                                              return;
                                          // This also drops the subscription whose callback is
                                          // running, so the lines below use only the local window,
                                          // which stays alive through its own shared pointer.
                                          alert->detach<AlertWindow>();
                                          std::erase(singleton<OpenAlertWindows>().windows, window);
                                          window->setHidden(true);
                                      })};
    window->setRootViewController(from);
    window->setWindowLevel(UIWindowLevelAlert + 1);
    window->setAccessibilityViewIsModal(true);
    window->makeKeyAndVisible();
    // Comes last, because a controller can present another one only once its own view is in a
    // window.
    from->presentViewController(alert, true);
}
