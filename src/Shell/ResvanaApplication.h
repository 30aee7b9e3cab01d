#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"
#include "Platform/Foundation/Object.h"

class RZPhoneUI;
class Reachability;
class UIWindow;
struct Notification;

// Leads the application from its launch to its end, and answers for it to all that work without a screen.
class ResvanaApplication : public Object, public ApplicationServices
{
public:
    ResvanaApplication();
    ~ResvanaApplication() override;

    void didFinishLaunching();
    const std::shared_ptr<UIWindow> &window() const { return window_; }

    bool online() const override { return isOnline_; }
    NetworkType networkType() const override;
    CountryCode ipCountryCode() const override { return ipCountryCode_; }
    CountryCode operatorCountryCode() const override;
    QString deviceID() const override { return deviceIdentifier_.uniqueIdentifier(); }
    void languageChange() override;

private:
    void plugInServices();
    void followNetwork();
    void followLifecycle();
    void on(const QString &notification, void (ResvanaApplication::*happened)());

    void networkChanged();
    void remoteExperimentsReloaded();
    void willResignActive();
    void didEnterBackground();
    void willEnterForeground();
    void willTerminate();

    mutable RZDeviceUniqueIdentifierProvider deviceIdentifier_;
    std::shared_ptr<Reachability> reachability_;
    std::shared_ptr<UIWindow> window_;
    std::unique_ptr<RZPhoneUI> ui_;
    CountryCode ipCountryCode_;
    bool isOnline_ = true;
    std::vector<Subscription> observations_;
};
