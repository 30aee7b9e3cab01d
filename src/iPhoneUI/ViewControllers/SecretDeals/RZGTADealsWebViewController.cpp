/*
 * Shows the web site's deals page and opens its links to app screens natively. An appearance, or a
 * change of language, currency or day while visible, leads to reloadWebViewIfNeeded, which skips
 * the load if the loaded page still fits. The URL and day of a request become the loaded ones when
 * the page finishes, and webViewShouldStartLoad checks that day before it opens a deal. openDeal
 * puts the deal's stay into the search; viewWillAppear and cancelled put the former one back.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZGTADealsWebViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Links/DeepLink.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZURLGenerator.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Controls/RZCircularProgressControl.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"

// In the application's language and the user's currency.
static QUrl dealsPageURL()
{
    const auto &currencies = CurrencyManager::instance();
    // A user who sees prices in each hotel's own currency has no single code to send, so the page
    // gets the word "hotel_currency" instead, where it would otherwise get a code such as EUR.
    const QString currency = currencies->useHotelCurrency() ? "hotel_currency" : currencies->currency().code();
    return RZURLGenerator::webSecureURLForResource(
        QStringLiteral("/dealspage.html?mobile_webview=1&selected_currency=%1;lang=%2")
            .arg(currency, ResvanaI18N::currentLanguageCode().code()));
}

RZGTADealsWebViewController::RZGTADealsWebViewController()
    : webView_(std::make_shared<UIWebView>()),
      progressControl_(std::make_shared<RZCircularProgressControl>(RZProgressSizeCategory::Regular))
{
}

RZGTADealsWebViewController::~RZGTADealsWebViewController() = default;

void RZGTADealsWebViewController::loadView()
{
    setView(webView_);
}

void RZGTADealsWebViewController::viewDidLoad()
{
    webView_->setDelegate(this);
    progressControl_->setHidden(true);
    // Lets touches through to the page while the progress is shown above it.
    progressControl_->setUserInteractionEnabled(false);
    webView_->addSubview(progressControl_);
    progress_ = webView_->observe("estimatedProgress",
                                  [this] { progressControl_->setProgress(webView_->estimatedProgress()); });
    currencyChanges_ = CurrencyManager::instance()->observe("displayCurrency", [this] { reloadIfVisible(); });
    dayChanges_ = Calendar::observeToday([this] { reloadIfVisible(); });
}

void RZGTADealsWebViewController::viewDidLayoutSubviews()
{
    // A page 320 points wide gets a control of 160 by 160 in its middle.
    const double size = webView_->bounds().width() / 2;
    progressControl_->setFrame({0, 0, size, size});
    progressControl_->setCenter(webView_->bounds().center());
}

void RZGTADealsWebViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Coming back from a hotel, the search still has the deal's dates and guests, so they are
    // taken out again here.
    searchBehindDeal_.putBack();
    showTranslation(*this, "secret_deals");
    reloadWebViewIfNeeded();
}

// Page

// Otherwise it is loaded when the screen appears.
void RZGTADealsWebViewController::reloadIfVisible()
{
    if (isVisible())
        reloadWebViewIfNeeded();
}

void RZGTADealsWebViewController::reloadWebViewIfNeeded()
{
    const QUrl url = dealsPageURL();
    // The day counts as well as the URL: a page requested on Monday has the same URL on Tuesday
    // but must be loaded again. While a load is running or after it failed, loadedURL_ is null, so
    // the page doesn't pass for loaded.
    if (url == loadedURL_ && requestedDay_ == Calendar::today())
        return;
    loadedURL_.clear();
    // The day is noted at the request, not at the end. A page asked for just before midnight that
    // finishes after it keeps the old day, and its deals are then refused as out of date.
    requestedDay_ = Calendar::today();
    requestedURL_ = url;
    progressControl_->setHidden(false);
    webView_->loadRequest({.url = url, .headers = {{"User-Agent", userAgentString()}}});
}

void RZGTADealsWebViewController::webViewDidFinishLoad(UIWebView &)
{
    loadedURL_ = requestedURL_;
    loadedDay_ = requestedDay_;
    progressControl_->setHidden(true);
}

void RZGTADealsWebViewController::webViewDidFailLoad(UIWebView &, const Error &error)
{
    progressControl_->setHidden(true);
    // The failed load left loadedURL_ null, so the retry gets past the check and requests the page
    // again.
    showErrorWithRetry(error, guarded(this, [this] { reloadWebViewIfNeeded(); }));
}

// A link can sign the user in, so only those on our own site's pages are followed.
static bool isOnOurSite(const QUrl &page)
{
    const QUrl site = RZURLGenerator::webSecureURLForResource("/");
    // QUrl gives -1 for a port the URL doesn't name, so two addresses without a port match.
    return page.scheme() == "https" && page.host() == site.host() && page.port() == site.port();
}

bool RZGTADealsWebViewController::webViewShouldStartLoad(UIWebView &view, const URLRequest &request,
                                                         UIWebViewNavigationType)
{
    // Ordinary web links load in the page itself; from here on the link is for the app, and the
    // web view must not load it.
    if (request.url.scheme() != applicationScheme)
        return true;
    // Tests the page that holds the link, not the link's own address.
    if (!isOnOurSite(view.request().url))
        return false;
    // The tap is dropped rather than opening a deal that may have ended. A load already under way
    // is left to finish, as another request would start it over.
    if (loadedDay_ != Calendar::today()) { // these are still the deals of another night
        if (!view.isLoading())
            reloadWebViewIfNeeded();
        return false;
    }
    const auto link = parseDeepLink(request.url);
    // The pointer leads into link, so it is valid only while link exists.
    if (const HotelLink *deal = link ? std::get_if<HotelLink>(&*link) : nullptr)
        openDeal(*deal);
    else
        UIApplication::shared().openURL(request.url);
    return false;
}

// On top of this page, so that the user can go back to the other deals. Their prices are for two adults in one room
// unless the link names other guests.
void RZGTADealsWebViewController::openDeal(const HotelLink &deal)
{
    // A link without a valid check-in leaves the search as it is, and the hotel opens for the
    // user's own dates.
    if (deal.stay.checkin.isValid()) {
        searchBehindDeal_.change([&](Resvana &stay) {
            stay.setDates(deal.stay.checkin, deal.stay.checkout);
            stay.setGuestInfo(deal.stay.guests.value_or(RZGuestInfo()));
        });
    }
    open(*this, HotelWithIDRoute{deal.hotelID, deal.followUp});
}
