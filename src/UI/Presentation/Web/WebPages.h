#pragma once

#include <QUrl>

class UIViewController;

// Pushes an in-app web page, or says that the device is offline. The action is named in crash reports.
void pushWebPage(UIViewController &from, const QUrl &page, const QString &action);
// Presents an in-app web page.
void presentWebPage(UIViewController &from, const QUrl &page);
