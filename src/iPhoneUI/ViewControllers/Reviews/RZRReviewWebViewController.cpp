/*
 * Runs the review form in a web view, follows its requests to find out whether the review was
 * accepted, and keeps what was typed until then. Input is saved before a load starts and when the
 * screen disappears, and put back after a page has loaded with GET. A confirmed submission clears
 * the saved input, posts the notification and calls didComplete.
 */
#include "iPhoneUI/ViewControllers/Reviews/RZRReviewWebViewController.h"

#include "Core/Reviews/WebForm/RZRReviewWebTracker.h"
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"
#include "Core/Support/Identity/UnsentTexts.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/URLLoading/URLRequest.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"

// Shared by the controllers and keyed by the form's URL, so the input outlives the screen it was
// typed on.
static UnsentTexts<QUrl, WebForms::Input> &unsentReviews()
{
    return singleton([] { return UnsentTexts<QUrl, WebForms::Input>(); });
}

RZRReviewWebViewController::RZRReviewWebViewController(const QUrl &url) : WebViewController(url)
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

void RZRReviewWebViewController::viewWillDisappear(bool animated)
{
    WebViewController::viewWillDisappear(animated);
    keepInput();
}

// Other pages, which the form links to, have no input.
void RZRReviewWebViewController::keepInput()
{
    const WebForms::Input input = webView().formInput();
    if (!isSubmitted_ && !input.isEmpty() && !isOfFormerUser())
        unsentReviews()[originalURL()] = input;
}

bool RZRReviewWebViewController::webViewShouldStartLoad(UIWebView &view, const URLRequest &request,
                                                        UIWebViewNavigationType type)
{
    // Has to happen before the load replaces the page and its input.
    keepInput();
    isSubmitting_ = request.method != u"GET";
    if (isSubmitting_)
        RZRReviewWebTracker::trackRequest(request);
    // The form's own links would otherwise open in the browser, like our other pages.
    return RZReviewURLFormatter::isOnSiteOfForm(request.url, originalURL())
        || WebViewController::webViewShouldStartLoad(view, request, type);
}

void RZRReviewWebViewController::webViewDidFinishLoad(UIWebView &view)
{
    // The saved input goes back before formInput() is read below.
    WebViewController::webViewDidFinishLoad(view);
    // The response to a refused review contains its input.
    if (const WebForms::Input &input = unsentReviews()[originalURL()];
        !input.isEmpty() && view.request().method == u"GET")
        view.setFormInput(input);
    // If only the response was lost, the invitation has been used and the next attempt gets a page without the form.
    const bool hasArrivedBefore = isSubmitting_ && mayHaveArrived_ && view.formInput().isEmpty();
    const bool isConfirmed =
        hasArrivedBefore || RZReviewURLFormatter::isConfirmationURL(view.request().url, originalURL());
    // Setting isSubmitted_ here makes later pages return early. It also stops keepInput() from
    // saving the review again when completion closes the screen.
    if (!isConfirmed || std::exchange(isSubmitted_, true))
        return;
    unsentReviews().remove(originalURL());
    RZRReviewWebTracker::trackReviewSubmitted();
    NotificationCenter::post(RZRReviewWebViewControllerDidSubmitReviewNotification, this);
    complete(true);
}

void RZRReviewWebViewController::webViewDidFailLoad(UIWebView &view, const Error &error)
{
    if (isSubmitting_)
        mayHaveArrived_ = true;
    WebViewController::webViewDidFailLoad(view, error);
}

void RZRReviewWebViewController::complete(bool submitted)
{
    // The callback may release the last outside reference to this screen while it is still
    // running.
    const auto keptAlive = shared_from_this();
    if (didComplete)
        didComplete(submitted);
}
