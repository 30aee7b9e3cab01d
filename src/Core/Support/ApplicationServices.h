#pragma once

#include "Core/Support/CountryCode.h"

#include <functional>
#include <memory>

enum class NetworkType { None, WiFi, Cellular };

// Posted about the application after `online` has changed.
inline const QString kConnectionStatusNotification = QStringLiteral("kConnectionStatusNotification");

// What everything that works without a screen asks of the application around it, which plugs itself in at start. Main
// thread.
class ApplicationServices
{
public:
    virtual ~ApplicationServices() = default;

    virtual bool online() const = 0;
    virtual NetworkType networkType() const = 0;
    // Where the device's network address belongs; empty until the server has said so.
    virtual CountryCode ipCountryCode() const = 0;
    // Of the mobile operator; empty without one.
    virtual CountryCode operatorCountryCode() const = 0;
    virtual QString deviceID() const = 0;
    // Abroad data can be dear: pictures then come only when the user taps for them.
    virtual bool modestMode() const { return false; }
    virtual bool shouldTapToDownloadImage() const { return false; }

    // The one sheet that covers the application while the user has to wait, with a button to stop waiting. `cancelled`
    // runs after a tap on it, when the sheet is gone.
    virtual void showLoading(const QString & /*message*/, std::function<void()> /*cancelled*/ = {}) {}
    // For what is being submitted: nobody can call that back.
    virtual void showLoadingWithoutCancel(const QString & /*message*/) {}
    // Another text on the sheet that is shown.
    virtual void updateLoading(const QString & /*message*/) {}
    virtual void hideLoading() {}
    virtual bool isLoading() const { return false; }

    // The texts are in another language now. Renews what was made of the old ones, before anybody else hears of it.
    virtual void languageChange() {}

    // Nothing takes out what was there.
    static void plugIn(std::shared_ptr<ApplicationServices> services);
    // While nothing is plugged in: online, of no country, without a sheet.
    static ApplicationServices &shared();
};
