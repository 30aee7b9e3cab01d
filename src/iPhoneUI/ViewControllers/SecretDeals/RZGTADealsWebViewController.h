#pragma once

#include "Platform/Views/UIViewController.h"
#include "Platform/Web/UIWebViewDelegate.h"

#include <QDate>

class RZCircularProgressControl;
class UIWebView;
struct HotelLink;

// The web site's page of deals. Its links to the application's screens open those.
class RZGTADealsWebViewController : public UIViewController, public UIWebViewDelegate
{
public:
    RZGTADealsWebViewController();
    ~RZGTADealsWebViewController() override;

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    struct Dates
    {
        QDate checkin, checkout;

        friend bool operator==(const Dates &, const Dates &) = default;
    };

    void reloadWebViewIfNeeded();
    void openDeal(const HotelLink &deal);
    void restoreSearchedDates();
    bool webViewShouldStartLoad(UIWebView &, const URLRequest &request, UIWebViewNavigationType) override;
    void webViewDidFinishLoad(UIWebView &) override;
    void webViewDidFailLoad(UIWebView &, const Error &error) override;

    const std::shared_ptr<UIWebView> webView_;
    const std::shared_ptr<RZCircularProgressControl> progressControl_;
    QUrl requestedURL_, loadedURL_;    // the second is null until the page has loaded
    std::optional<Dates> datesOfDeal_; // while the property of a deal is open
    Dates searchedDates_;              // before that
    Subscription progress_, languageChanges_;
};
