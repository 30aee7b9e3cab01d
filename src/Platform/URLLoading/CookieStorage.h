#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QNetworkCookie>
#include <QUrl>

#include <mutex>

// The application's cookies. Thread-safe.
class CookieStorage
{
public:
    enum class AcceptPolicy { Always, Never };

    // The default storage for sessions. Its cookies are persisted, except for session cookies.
    static std::shared_ptr<CookieStorage> shared();

    // Without a file, cookies are kept only in memory.
    explicit CookieStorage(const QString &file = {});
    ~CookieStorage();

    QList<QNetworkCookie> cookies() const;
    // The cookies to send with a request to the URL, most specific path first.
    QList<QNetworkCookie> cookiesFor(const QUrl &url) const;

    // Stores the cookies of a response from the URL, ignoring those that it isn't allowed to set.
    void setCookies(const QList<QNetworkCookie> &cookies, const QUrl &url);
    void setCookie(const QNetworkCookie &cookie);
    void removeAllExcept(const std::function<bool(const QNetworkCookie &)> &isKept);

    AcceptPolicy acceptPolicy() const;
    void setAcceptPolicy(AcceptPolicy policy);

    // Blocks until all changes have been written.
    void synchronize();

private:
    void put(const QNetworkCookie &cookie);
    void save();

    mutable std::mutex mutex_;
    QList<QNetworkCookie> cookies_;
    AcceptPolicy acceptPolicy_ = AcceptPolicy::Always;
    const QString file_;
    const DispatchQueue writing_{"cookies"};
    bool isToBeWritten_ = false;
};
