/*
 * Loads a store sheet for another application, presents it, and polls whether that application can
 * be opened by its scheme. Installation, closing the sheet and failure all end in complete(),
 * which passes on the result at most once per launch.
 */
#include "UI/AppStore/RZAppStoreHelper.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

RZAppStoreHelper::RZAppStoreHelper(const QString &appId, const QString &scheme, Weak<UIViewController> presenter)
    : appId_(appId), scheme_(scheme), presenter_(std::move(presenter))
{
}

void RZAppStoreHelper::launchAppStoreCompletion(Completion completion)
{
    completion_ = std::move(completion);
    if (appId_.isEmpty() || !presenter_) {
        complete(false);
        return;
    }
    sheet_ = std::make_shared<SKStoreProductViewController>();
    sheet_->setDelegate(this);
    sheet_->loadProduct(appId_, guarded(this, [this](const Error &error) { showSheet(error); }));
}

void RZAppStoreHelper::showSheet(const Error &error)
{
    if (error)
        showMessage(translatedStringForTag("Could not open the app store"), translatedStringForTag("error"));
    // The presenter is checked again because it may have gone while the product was loading.
    if (error || !presenter_) {
        complete(false);
        return;
    }
    monitorAppDownloadProgress();
    presenter_->presentViewController(sheet_, true);
}

void RZAppStoreHelper::monitorAppDownloadProgress()
{
    constexpr double interval = 0.7;
    secondsWatched_ = 0;
    monitor_ = Clock::every(interval, [this] {
        secondsWatched_ += interval;
        appMonitorTick();
    });
}

void RZAppStoreHelper::appMonitorTick()
{
    // At 0.7 seconds a tick, the 86th tick reaches 60.2 and stops the polling. That doesn't
    // complete the launch: closing the sheet still does, with a last check.
    constexpr double longestWatch = 60;
    if (appInstalled())
        complete(true);
    else if (secondsWatched_ > longestWatch)
        monitor_.end();
}

bool RZAppStoreHelper::appInstalled() const
{
    return UIApplication::shared().canOpenURL(QUrl(scheme_));
}

void RZAppStoreHelper::complete(bool isInstalled)
{
    monitor_.end();
    // The completion is taken out before it is called, so closing the sheet after a detected
    // installation reports nothing more, and the completion may itself start another launch.
    if (const auto completion = std::exchange(completion_, nullptr))
        completion(isInstalled);
}

void RZAppStoreHelper::productViewControllerDidFinish(SKStoreProductViewController &sheet)
{
    sheet.dismissViewController(true);
    complete(appInstalled());
}
