#include "iPhoneUI/ViewControllers/Reviews/RZRReviewWebViewController.h"

#include "Core/Reviews/WebForm/RZRReviewWebTracker.h"
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/URLRequest.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"

RZRReviewWebViewController::RZRReviewWebViewController(const QString &resvanaID, const QUrl &url)
    : WebViewController(url), StayScreen(resvanaID)
{
    setOverridesLeftBarButtonItem(false);
}

void RZRReviewWebViewController::setShowsCancelButtonItem(bool shows)
{
    const auto cancel = cancelBarButton([this] { complete(false); });
    navigationItem(*this).setLeftBarButtonItem(shows ? cancel : nullptr);
}

void RZRReviewWebViewController::viewWillAppear(bool animated)
{
    WebViewController::viewWillAppear(animated);
    RZRReviewWebTracker::trackFormOpened();
}

bool RZRReviewWebViewController::webViewShouldStartLoad(UIWebView &view, const URLRequest &request,
                                                        UIWebViewNavigationType type)
{
    if (request.method != u"GET")
        RZRReviewWebTracker::trackRequest(request);
    // The form's own links would otherwise open in the browser, like our other pages.
    return RZReviewURLFormatter::isOnSiteOfForm(request.url, originalURL())
        || WebViewController::webViewShouldStartLoad(view, request, type);
}

void RZRReviewWebViewController::webViewDidFinishLoad(UIWebView &view)
{
    WebViewController::webViewDidFinishLoad(view);
    if (!RZReviewURLFormatter::isConfirmationURL(view.request().url, originalURL())
        || std::exchange(isSubmitted_, true))
        return;
    RZRReviewWebTracker::trackReviewSubmitted();
    NotificationCenter::post(RZRReviewWebViewControllerDidSubmitReviewNotification, this);
    complete(true);
}

void RZRReviewWebViewController::complete(bool submitted)
{
    const auto keptAlive = shared_from_this();
    if (didComplete)
        didComplete(submitted);
}
