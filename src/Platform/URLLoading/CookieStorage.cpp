/*
 * Keeps cookies in memory under a mutex and writes the persistent ones to a file on a queue of its
 * own. Changes go through put() or removeAllExcept(), which call save() while holding the mutex;
 * lookups filter a copy. The mutex isn't recursive, so code that holds it must not call a method
 * that locks it again.
 */
#include "Platform/URLLoading/CookieStorage.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QCoreApplication>
#include <QNetworkCookieJar>

#include <algorithm>

namespace {

// Exposes Qt's check of which hosts may set a cookie for a domain.
class DomainRules : public QNetworkCookieJar
{
public:
    using QNetworkCookieJar::validateCookie;
};

bool isExpired(const QNetworkCookie &cookie)
{
    return !cookie.isSessionCookie() && cookie.expirationDate() <= Calendar::now();
}

bool goesToHost(const QNetworkCookie &cookie, const QString &host)
{
    const QString domain = cookie.domain();
    // Without a leading dot the cookie belongs to exactly one host. The domain .a.b covers x.a.b
    // and a.b itself, but not xa.b.
    if (!domain.startsWith(u'.'))
        return host.compare(domain, Qt::CaseInsensitive) == 0;
    return host.endsWith(domain, Qt::CaseInsensitive)
        || host.compare(QStringView(domain).mid(1), Qt::CaseInsensitive) == 0;
}

bool goesToPath(const QNetworkCookie &cookie, const QString &path)
{
    const QString folder = cookie.path().isEmpty() ? QStringLiteral("/") : cookie.path();
    if (!path.startsWith(folder))
        return false;
    // The match has to end at a folder boundary: /docs covers /docs and /docs/a, but not /docs2.
    return path.size() == folder.size() || folder.endsWith(u'/') || path[folder.size()] == u'/';
}

} // namespace

std::shared_ptr<CookieStorage> CookieStorage::shared()
{
    return AppFolders::shared<CookieStorage>([] {
        // Makes pending changes reach the file when the application object is destroyed.
        qAddPostRoutine([] { shared()->synchronize(); });
        return std::make_shared<CookieStorage>(AppFolders::applicationSupport() + "/Cookies");
    });
}

CookieStorage::CookieStorage(const QString &file) : file_(file)
{
    if (!file.isEmpty())
        cookies_ = QNetworkCookie::parseCookies(readFile(file));
    cookies_.removeIf(isExpired);
}

CookieStorage::~CookieStorage()
{
    // Queued writes use this object, so they have to finish before its members go away.
    synchronize();
}

QList<QNetworkCookie> CookieStorage::cookies() const
{
    std::lock_guard guard(mutex_);
    QList<QNetworkCookie> cookies = cookies_;
    cookies.removeIf(isExpired);
    return cookies;
}

QList<QNetworkCookie> CookieStorage::cookiesFor(const QUrl &url) const
{
    const QString path = url.path().isEmpty() ? QStringLiteral("/") : url.path();
    const bool isSecure = url.scheme() == u"https";
    QList<QNetworkCookie> cookies = this->cookies();
    cookies.removeIf([&](const QNetworkCookie &cookie) {
        return (cookie.isSecure() && !isSecure) || !goesToHost(cookie, url.host()) || !goesToPath(cookie, path);
    });
    std::ranges::stable_sort(cookies, std::ranges::greater(),
                             [](const QNetworkCookie &cookie) { return cookie.path().size(); });
    return cookies;
}

void CookieStorage::setCookies(const QList<QNetworkCookie> &cookies, const QUrl &url)
{
    if (acceptPolicy() == AcceptPolicy::Never)
        return;
    const DomainRules rules;
    for (QNetworkCookie cookie : cookies) {
        // Fills in a missing domain or path from the URL, which has to happen before the domain is
        // checked.
        cookie.normalize(url);
        if (rules.validateCookie(cookie, url))
            put(cookie);
    }
}

void CookieStorage::setCookie(const QNetworkCookie &cookie)
{
    if (acceptPolicy() == AcceptPolicy::Always)
        put(cookie);
}

void CookieStorage::removeAllExcept(const std::function<bool(const QNetworkCookie &)> &isKept)
{
    // isKept runs with the mutex held, so it must not call back into this storage: that would
    // deadlock.
    std::lock_guard guard(mutex_);
    cookies_.removeIf(std::not_fn(isKept));
    save();
}

void CookieStorage::put(const QNetworkCookie &cookie)
{
    std::lock_guard guard(mutex_);
    cookies_.removeIf([&](const QNetworkCookie &earlier) { return earlier.hasSameIdentifier(cookie); });
    // An expired cookie thus deletes the stored one with the same name, domain and path, which is
    // how servers remove cookies.
    if (!isExpired(cookie))
        cookies_.append(cookie);
    save();
}

CookieStorage::AcceptPolicy CookieStorage::acceptPolicy() const
{
    std::lock_guard guard(mutex_);
    return acceptPolicy_;
}

void CookieStorage::setAcceptPolicy(AcceptPolicy policy)
{
    std::lock_guard guard(mutex_);
    acceptPolicy_ = policy;
}

void CookieStorage::save()
{
    // Must be called with the mutex held, which guards the flag. Changes made before the queued
    // write runs share it: three quick calls to put() can end in a single write.
    if (file_.isEmpty() || std::exchange(isToBeWritten_, true))
        return;
    writing_.async([this] {
        QByteArray lines;
        {
            std::lock_guard guard(mutex_);
            // Cleared under the same lock that guards the copying, so a change made afterwards
            // queues another write. The file is written once the lock is released, so lookups
            // needn't wait for the disk.
            isToBeWritten_ = false;
            for (const QNetworkCookie &cookie : cookies_) {
                if (!cookie.isSessionCookie())
                    lines += cookie.toRawForm() + '\n';
            }
        }
        if (const Error error = replaceFile(file_, lines))
            qWarning("The cookies could not be written: %s", qPrintable(error.message()));
    });
}

void CookieStorage::synchronize()
{
    // An empty task waits behind the queued writes. Don't call this with the mutex held, because a
    // write needs it to proceed.
    std::ignore = writing_.sync([] {});
}
