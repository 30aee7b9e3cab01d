/*
 * Opens URLs through Qt's desktop services and reports the outcome to a callback, which the
 * default opener calls before returning.
 */
#include "Platform/Views/URLOpener.h"

#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/UIApplication.h"

#include <QDesktopServices>
#include <QUrl>

bool URLOpener::open(const QUrl &url)
{
    return QDesktopServices::openUrl(url);
}

void URLOpener::whenOpened(const QUrl &, std::function<void(bool isOpened)> completion)
{
    completion(true);
}

void openURL(const QUrl &url, std::function<void(bool isOpened)> completion)
{
    // A refused URL is reported immediately, without asking the opener.
    if (UIApplication::shared().openURL(url))
        PluggedIn<URLOpener>::get().whenOpened(url, std::move(completion));
    else
        completion(false);
}
