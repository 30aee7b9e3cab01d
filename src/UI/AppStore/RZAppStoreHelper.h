#pragma once

#include "Platform/AppStore/SKStoreProductViewController.h"

// Offers another application in a store sheet, and waits for it to be installed. Keep it until it has completed.
class RZAppStoreHelper : public Object, public SKStoreProductViewControllerDelegate
{
public:
    using Completion = std::function<void(bool isInstalled)>;

    // An application is installed when a URL of its scheme, such as "rides://", can be opened.
    RZAppStoreHelper(const QString &appId, const QString &scheme, Weak<UIViewController> presenter);

    // Completes once: when the application is installed, when the user closes the sheet, or on an error.
    void launchAppStoreCompletion(Completion completion);

private:
    void showSheet(const Error &error);
    void monitorAppDownloadProgress();
    void appMonitorTick();
    bool appInstalled() const;
    void complete(bool isInstalled);
    void productViewControllerDidFinish(SKStoreProductViewController &sheet) override;

    const QString appId_, scheme_;
    const Weak<UIViewController> presenter_;
    Completion completion_;
    std::shared_ptr<SKStoreProductViewController> sheet_;
    Subscription monitor_;
    double secondsWatched_ = 0;
};
