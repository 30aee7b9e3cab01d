#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QNetworkCookie>
#include <QUrl>

#include <mutex>

// The cookies of the application. May be used from any thread.
class CookieStorage
{
public:
    enum class AcceptPolicy { Always, Never };

    // The one that sessions use unless told otherwise; its cookies outlive the application, those of a browsing session
    // excepted.
    static std::shared_ptr<CookieStorage> shared();

    // Without a file, cookies last as long as this object.
    explicit CookieStorage(const QString &file = {});
    ~CookieStorage();

    QList<QNetworkCookie> cookies() const;
    // Those that go with a request to the address, the most specific path first.
    QList<QNetworkCookie> cookiesFor(const QUrl &url) const;

    // Takes over what an answer from the address sets; what it may not set is left out.
    void setCookies(const QList<QNetworkCookie> &cookies, const QUrl &url);
    void setCookie(const QNetworkCookie &cookie);

    AcceptPolicy acceptPolicy() const;
    void setAcceptPolicy(AcceptPolicy policy);

    // Returns once everything is written.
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
