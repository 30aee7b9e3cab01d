#pragma once

#include "Core/DataModel/Reservation/SearchBehindScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Web/UIWebViewDelegate.h"
#include "UI/Presentation/CancellableScreen.h"

class RZCircularProgressControl;
class UIWebView;
struct HotelLink;

// The web site's page of deals. Its links to the application's screens open those.
class RZGTADealsWebViewController : public UIViewController, public UIWebViewDelegate, public CancellableScreen
{
public:
    RZGTADealsWebViewController();
    ~RZGTADealsWebViewController() override;

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    void languageDidChange() override { reloadIfVisible(); }
    void cancelled() override { searchBehindDeal_.putBack(); }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void reloadWebViewIfNeeded();
    void reloadIfVisible();
    void openDeal(const HotelLink &deal);
    bool webViewShouldStartLoad(UIWebView &, const URLRequest &request, UIWebViewNavigationType) override;
    void webViewDidFinishLoad(UIWebView &) override;
    void webViewDidFailLoad(UIWebView &, const Error &error) override;

    const std::shared_ptr<UIWebView> webView_;
    const std::shared_ptr<RZCircularProgressControl> progressControl_;
    QUrl requestedURL_, loadedURL_;  // the second is null until the page has loaded
    QDate requestedDay_, loadedDay_; // the deals are those of one night
    SearchBehindScreen searchBehindDeal_;
    Subscription progress_, currencyChanges_, dayChanges_;
};
