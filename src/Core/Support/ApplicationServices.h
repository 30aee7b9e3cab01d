#pragma once

#include "Core/Support/CountryCode.h"
#include "Core/Support/LoadingToken.h"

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
    bool isOnWiFi() const { return networkType() == NetworkType::WiFi; }
    // The country of the device's IP address; empty until the server reports it.
    virtual CountryCode ipCountryCode() const = 0;
    // Of the mobile operator; empty without one.
    virtual CountryCode operatorCountryCode() const = 0;
    virtual QString deviceID() const = 0;
    // Roaming protection: images are downloaded only on tap.
    virtual bool modestMode() const { return false; }
    virtual bool shouldTapToDownloadImage() const { return false; }

    // Covers the application with a sheet for as long as the token lives. Of several sheets the newest is visible.
    // `cancelled` runs after a tap on the cancel button, when the sheet is already hidden.
    virtual LoadingToken showLoading(const QString & /*message*/, std::function<void()> /*cancelled*/ = {})
    {
        return {};
    }
    // For a submission, which can't be cancelled.
    virtual LoadingToken showLoadingWithoutCancel(const QString & /*message*/) { return {}; }
    virtual bool isLoading() const { return false; }

    // Rebuilds language-dependent state, before observers are notified of the language change.
    virtual void languageChange() {}

    // Null removes the current services.
    static void plugIn(std::shared_ptr<ApplicationServices> services);
    // The default is online, with no country and no loading sheet.
    static ApplicationServices &shared();
};
