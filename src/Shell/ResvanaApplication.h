#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"
#include "Platform/Foundation/Object.h"
#include "Shell/StartUpCall.h"
#include "Shell/StorageWarning.h"
#include "UI/Navigation/FeatureRegistry.h"

class Reachability;
class RootUI;
class UIWindow;

// The application delegate: handles the lifecycle and provides application services to Core.
class ResvanaApplication : public Object, public ApplicationServices
{
public:
    ResvanaApplication();
    ~ResvanaApplication() override;

    void didFinishLaunching();
    // Opens a link, or performs the quick action of that type, for another application. A call during the launch takes
    // effect at the end of it.
    void open(const QString &linkOrShortcut);
    const std::shared_ptr<UIWindow> &window() const { return window_; }
    FeatureRegistry &features() { return features_; }
    // False while a reservation is being made, because the user needs its number, and if data isn't stored. In that
    // case the user is asked.
    bool mayQuit();

    bool online() const override { return isOnline_; }
    NetworkType networkType() const override;
    CountryCode ipCountryCode() const override { return startUpCall_.country(); }
    CountryCode operatorCountryCode() const override;
    QString deviceID() const override { return deviceIdentifier_.uniqueIdentifier(); }
    bool modestMode() const override;
    bool shouldTapToDownloadImage() const override { return modestMode(); }

    LoadingToken showLoading(const QString &message, std::function<void()> cancelled = {}) override;
    LoadingToken showLoadingWithoutCancel(const QString &message) override;
    bool isLoading() const override;

private:
    void showFirstScreen();
    void finishLaunchAfterFirstScreen();
    void observeSystem();
    void openPending();

    void networkChanged();
    void startNewSessionIfDue();

    mutable RZDeviceUniqueIdentifierProvider deviceIdentifier_;
    const std::shared_ptr<Reachability> reachability_;
    FeatureRegistry features_;
    StartUpCall startUpCall_{features_};
    StorageWarning storageWarning_{features_};
    std::shared_ptr<UIWindow> window_;
    std::shared_ptr<RootUI> ui_;
    bool isOnline_ = true;
    bool hasFinishedLaunching_ = false;
    QString pendingLinkOrShortcut_;
    Subscription afterFirstScreen_;
};
