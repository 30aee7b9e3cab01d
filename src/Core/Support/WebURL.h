#pragma once

#include <QUrl>

// Check this before loading or opening an address that a server or another user chose: other schemes reach the device's
// files and other applications.
inline bool isWebURL(const QUrl &url)
{
    return url.isValid() && (url.scheme() == u"https" || url.scheme() == u"http");
}

// Empty for anything else.
inline QUrl webURL(const QUrl &url)
{
    return isWebURL(url) ? url : QUrl();
}
