#pragma once

#include <functional>

class QUrl;

// Starts the applications that open URLs. Replaced by the desktop's.
class URLOpener
{
public:
    virtual ~URLOpener() = default;
    // Returns false if that can't be tried.
    virtual bool open(const QUrl &url);
    // Reports whether an application has taken the URL that was passed to open().
    virtual void whenOpened(const QUrl &url, std::function<void(bool isOpened)> completion);
};

// As UIApplication::openURL, but also finds out whether an application has taken the URL. That can take seconds.
void openURL(const QUrl &url, std::function<void(bool isOpened)> completion);
