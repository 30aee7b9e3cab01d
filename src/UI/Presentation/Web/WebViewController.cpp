/*
 * Shows a page, given by address or as HTML text, and acts as the web view's delegate.
 * viewDidLoad() prepares the user agent and starts the first load; webViewShouldStartLoad() then
 * decides on navigations, and the start, finish and failure callbacks keep the spinner, title and
 * back button in step. The two bar items are made once in the constructor and compared by identity
 * later, so that no other item is removed in their place.
 */
#include "UI/Presentation/Web/WebViewController.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Web/MailComposer.h"
#include "UI/Presentation/Web/WebLinkDestination.h"

// Spins from the start; it is shown and hidden by adding and removing its bar item.
static std::shared_ptr<UIView> makeSpinner()
{
    auto wheel = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::White);
    wheel->sizeToFit();
    wheel->startAnimating();
    return wheel;
}

WebViewController::WebViewController(const QUrl &url) : WebViewController(url, {}) {}

WebViewController::WebViewController(const QString &htmlString) : WebViewController({}, htmlString) {}

WebViewController::WebViewController(const QUrl &url, const QString &htmlString)
    : loadURL_(url), htmlString_(htmlString), activityItem_(std::make_shared<UIBarButtonItem>(makeSpinner())),
      backItem_(barButton("back", [this] { actionBack(); }))
{
    // The user's identity may not be known until then.
    userAgentCheck_ = Clock::after(30, [this] { setupUserAgent(); });
}

UIWebView &WebViewController::webView()
{
    // Valid because loadView() sets a UIWebView; an override must do the same.
    return static_cast<UIWebView &>(*view());
}

void WebViewController::loadView()
{
    const auto page = std::make_shared<UIWebView>();
    page->setFrame(UIScreen::main().bounds());
    page->setAutoresizingMask(FlexibleSize);
    setView(page);
}

void WebViewController::viewDidLoad()
{
    webView().setDelegate(this);
    keyboardInset_ = insetForKeyboard(*webView().scrollView());
    // The delegate and the user agent come before the load, so that the first request can be
    // reported and can carry the right text.
    setupUserAgent();
    reloadURL();
}

// Runs when the view loads and again 30 seconds after construction; if the text is already right,
// nothing is registered.
void WebViewController::setupUserAgent() const
{
    const auto defaults = UserDefaults::standard();
    if (defaults->string("UserAgent") != userAgentString())
        defaults->registerDefaults({{"UserAgent", userAgentString()}});
}

void WebViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    if (hidesBackButton_)
        hideBackButtonTitle(*this, parent);
}

// Page loading

void WebViewController::reloadURL()
{
    // The address wins over the text; with neither, nothing is loaded. A retry comes here too and
    // opens the first page again.
    if (!loadURL_.isEmpty())
        webView().loadRequest({.url = loadURL_});
    else if (!htmlString_.isEmpty())
        webView().loadHTMLString(htmlString_);
    // Not left to the end of the load, so the user can go back while a page is loading or after it
    // failed.
    showBackButton();
}

bool WebViewController::webViewShouldStartLoad(UIWebView &view, const URLRequest &request, UIWebViewNavigationType type)
{
    if (delegate_ && !delegate_->webViewShouldStartLoad(view, request, type))
        return false;
    if (controllerDelegate_ && !controllerDelegate_->webViewControllerShouldStartLoad(*this, request, type))
        return false;
    // Just tapped links are routed. A page that the application opens itself stays here, even if a
    // tapped link to it would open in the browser.
    if (type != UIWebViewNavigationType::LinkClicked)
        return true;
    const WebLinkDestination destination = destinationOfWebLink(request.url);
    if (destination == WebLinkDestination::Mail)
        showMailComposer(request.url);
    else if (destination == WebLinkDestination::System)
        UIApplication::shared().openURL(request.url);
    // Mail and System have been handed over by now, and a link to Nowhere is dropped without a
    // message.
    return destination == WebLinkDestination::Page;
}

void WebViewController::webViewDidStartLoad(UIWebView &view)
{
    if (delegate_)
        delegate_->webViewDidStartLoad(view);
    UINavigationItem &item = navigationItem(*this);
    // A button that is already there keeps its place, and the spinner isn't shown.
    if (!item.rightBarButtonItem())
        item.setRightBarButtonItem(activityItem_, true);
}

void WebViewController::hideActivity()
{
    UINavigationItem &item = navigationItem(*this);
    if (item.rightBarButtonItem() == activityItem_)
        item.setRightBarButtonItem(nullptr, true);
}

void WebViewController::webViewDidFinishLoad(UIWebView &view)
{
    if (delegate_)
        delegate_->webViewDidFinishLoad(view);
    hideActivity();
    if (!view.title().isEmpty())
        setTitle(view.title());
    // The web history may have grown with this load, which decides whether the button is needed.
    showBackButton();
    if (controllerDelegate_)
        controllerDelegate_->webViewControllerDidFinishLoading(*this, view.request());
}

void WebViewController::webViewDidFailLoad(UIWebView &view, const Error &error)
{
    hideActivity();
    if (delegate_)
        delegate_->webViewDidFailLoad(view, error);
    if (!ApplicationServices::shared().online())
        return showNoInternetMessage();
    // A load that was stopped or replaced by another is no error for the user.
    if (error.is(URLError::domain(), URLError::Cancelled))
        return;
    // Trying again would replace the open page with the first one, and lose the form's input.
    if (!view.request().url.isEmpty() || !view.formInput().isEmpty())
        showError(error);
    else
        showErrorWithRetry(error, guarded(this, [this] { reloadURL(); }));
}

// Back navigation

bool WebViewController::isFirstScreenOnPhone() const
{
    const UINavigationController *navigation = navigationController(*this);
    return !Device::isTablet() && navigation && navigation->viewControllers().front().get() == this;
}

void WebViewController::showBackButton()
{
    if (!overridesLeftBarButtonItem_)
        return;
    UINavigationItem &item = navigationItem(*this);
    // The first screen on a phone has nothing to pop to, so it needs this button to close. A
    // pushed screen without web history gives the slot back instead.
    if (isFirstScreenOnPhone() || dismissesImmediately_ || webView().canGoBack())
        item.setLeftBarButtonItem(backItem_);
    else if (item.leftBarButtonItem() == backItem_)
        item.setLeftBarButtonItem(nullptr);
}

void WebViewController::actionBack()
{
    // Web history comes first: after two followed links, two taps go back and the third closes the
    // screen.
    if (webView().canGoBack() && !dismissesImmediately_) {
        webView().goBack();
        return;
    }
    // Closing can release the last other reference, and members are still used afterwards.
    const auto keptAlive = shared_from_this();
    UINavigationController *const navigation = navigationController(*this);
    if (navigation && !isFirstScreenOnPhone())
        navigation->popViewController(true);
    else
        dismissViewController(true);
    if (controllerDelegate_)
        controllerDelegate_->webViewControllerDismissed();
}
