#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"
#include "Platform/Foundation/Object.h"
#include "Shell/StartUpCall.h"
#include "UI/Navigation/FeatureRegistry.h"

class RZLoadingSheet;
class RZPhoneUI;
class Reachability;
class UIWindow;

// The application delegate: handles the lifecycle and provides application services to Core.
class ResvanaApplication : public Object, public ApplicationServices
{
public:
    ResvanaApplication();
    ~ResvanaApplication() override;

    void didFinishLaunching();
    const std::shared_ptr<UIWindow> &window() const { return window_; }
    FeatureRegistry &features() { return features_; }

    bool online() const override { return isOnline_; }
    NetworkType networkType() const override;
    CountryCode ipCountryCode() const override { return startUpCall_.country(); }
    CountryCode operatorCountryCode() const override;
    QString deviceID() const override { return deviceIdentifier_.uniqueIdentifier(); }
    bool modestMode() const override;
    bool shouldTapToDownloadImage() const override { return modestMode(); }

    void showLoading(const QString &message, std::function<void()> cancelled = {}) override;
    void showLoadingWithoutCancel(const QString &message) override { showSheet(message, {}); }
    void updateLoading(const QString &message) override;
    void hideLoading() override;
    bool isLoading() const override { return loadingSheet_ != nullptr; }

private:
    void showFirstScreen();
    void finishLaunchAfterFirstScreen();
    void observeSystem();
    void showSheet(const QString &message, std::function<void()> cancel);

    void networkChanged();
    void textsChanged();
    void startNewSessionIfDue();

    mutable RZDeviceUniqueIdentifierProvider deviceIdentifier_;
    const std::shared_ptr<Reachability> reachability_;
    FeatureRegistry features_;
    StartUpCall startUpCall_{features_};
    std::shared_ptr<UIWindow> window_;
    std::shared_ptr<RZPhoneUI> ui_;
    std::unique_ptr<RZLoadingSheet> loadingSheet_;
    bool isOnline_ = true;
    Subscription afterFirstScreen_;
};
