#pragma once

#include "Core/Support/CountryCode.h"

#include <functional>
#include <memory>

enum class NetworkType { None, WiFi, Cellular };

// Posted by the application after `online` has changed.
inline const QString kConnectionStatusNotification = QStringLiteral("kConnectionStatusNotification");

// Application services that Core depends on, plugged in at launch. Main thread only.
class ApplicationServices
{
public:
    virtual ~ApplicationServices() = default;

    virtual bool online() const = 0;
    virtual NetworkType networkType() const = 0;
    // The country of the device's IP address; empty until the server reports it.
    virtual CountryCode ipCountryCode() const = 0;
    // Of the mobile operator; empty without one.
    virtual CountryCode operatorCountryCode() const = 0;
    virtual QString deviceID() const = 0;
    // Roaming protection: images are downloaded only on tap.
    virtual bool modestMode() const { return false; }
    virtual bool shouldTapToDownloadImage() const { return false; }

    // Shows the application-wide loading sheet with a cancel button. `cancelled` runs after the sheet is dismissed by
    // that button.
    virtual void showLoading(const QString & /*message*/, std::function<void()> /*cancelled*/ = {}) {}
    // For submissions, which can't be cancelled.
    virtual void showLoadingWithoutCancel(const QString & /*message*/) {}
    // Changes the message of the visible sheet.
    virtual void updateLoading(const QString & /*message*/) {}
    virtual void hideLoading() {}
    virtual bool isLoading() const { return false; }

    // Rebuilds language-dependent state, before observers are notified of the language change.
    virtual void languageChange() {}

    // Null removes the current services.
    static void plugIn(std::shared_ptr<ApplicationServices> services);
    // The default is online, with no country and no loading sheet.
    static ApplicationServices &shared();
};
