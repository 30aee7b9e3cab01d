#pragma once

#include <QUrl>

#include <memory>

class UIViewController;

// Pushes an in-app web page, or says that the device is offline. The action is named in crash reports.
void pushWebPage(UIViewController &from, const QUrl &page, const QString &action);
// An in-app web page to present, which the user can close.
std::shared_ptr<UIViewController> makeWebPage(const QUrl &page);
void presentWebPage(UIViewController &from, const QUrl &page);
