#pragma once

#include <memory>

class UIAlertController;
class UIViewController;
class UIWindow;

// Presents the alert above all other windows.
void show(const std::shared_ptr<UIAlertController> &alert);
// Like show(), for news that isn't about the screen below. cancelQuestions() leaves it open.
void showNotice(const std::shared_ptr<UIAlertController> &notice);

// Like show(), for any controller. `from` is the presenting controller, in a new window that closes with the alert.
void showInAlertWindow(const std::shared_ptr<UIViewController> &alert, const std::shared_ptr<UIViewController> &from);
// Cancels the alerts that ask something about the screen below, because it closes. Messages and notices stay open.
void cancelQuestions();
// Cancels the alerts that were shown before the current session, messages too. They may name a former user's stay.
void cancelAlertsOfEndedSessions();
// Null unless the alert is shown in its own window.
std::shared_ptr<UIWindow> alertWindow(const UIViewController &alert);
