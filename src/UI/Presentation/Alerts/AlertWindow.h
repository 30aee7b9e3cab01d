#pragma once

#include <memory>

class UIAlertController;
class UIViewController;
class UIWindow;

// Presents the alert above all other windows.
void show(const std::shared_ptr<UIAlertController> &alert);

// Like show(), for any controller. `from` is the presenting controller, in a new window that closes with the alert.
void showInAlertWindow(const std::shared_ptr<UIViewController> &alert, const std::shared_ptr<UIViewController> &from);
// Cancels the alerts that ask something, because the screen that they are about closes. Messages stay open.
void cancelQuestions();
// Cancels the alerts that were shown before the current session, messages too. They may name a former user's stay.
void cancelAlertsOfEndedSessions();
// Null unless the alert is shown in its own window.
std::shared_ptr<UIWindow> alertWindow(const UIViewController &alert);
