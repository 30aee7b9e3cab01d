#pragma once

#include "Platform/Views/UIViewController.h"
#include "Platform/Web/UIWebViewDelegate.h"

class UIBarButtonItem;
class WebViewController;

class WebViewControllerDelegate
{
public:
    virtual ~WebViewControllerDelegate() = default;
    virtual bool webViewControllerShouldStartLoad(WebViewController &, const URLRequest &, UIWebViewNavigationType)
    {
        return true;
    }
    virtual void webViewControllerDidFinishLoading(WebViewController &, const URLRequest &) {}
    virtual void webViewControllerDismissed() {}
};

// A page inside the application. Its back button goes through the pages seen before it closes the screen.
class WebViewController : public UIViewController, public UIWebViewDelegate
{
public:
    explicit WebViewController(const QUrl &url);
    explicit WebViewController(const QString &htmlString);

    const QUrl &originalURL() const { return loadURL_; }
    UIWebView &webView();
    void reloadURL();

    // Hears of what is loaded, and may refuse it first.
    void setDelegate(Weak<UIWebViewDelegate> delegate) { delegate_ = std::move(delegate); }
    void setControllerDelegate(Weak<WebViewControllerDelegate> delegate) { controllerDelegate_ = std::move(delegate); }
    // The back button closes the screen, whatever was seen before.
    void setDismissImmediatelyWhenBackIsTapped(bool dismisses) { dismissesImmediately_ = dismisses; }
    // False leaves the navigation bar without a back button for the pages.
    void setOverridesLeftBarButtonItem(bool overrides) { overridesLeftBarButtonItem_ = overrides; }
    // Leaves only the arrow on the button that leads back from here.
    void setHidesBackButton(bool hides) { hidesBackButton_ = hides; }

    void loadView() override;
    void viewDidLoad() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override;
    UIInterfaceOrientation preferredInterfaceOrientationForPresentation() const override;

    bool webViewShouldStartLoad(UIWebView &view, const URLRequest &request, UIWebViewNavigationType type) override;
    void webViewDidStartLoad(UIWebView &view) override;
    void webViewDidFinishLoad(UIWebView &view) override;
    void webViewDidFailLoad(UIWebView &view, const Error &error) override;

private:
    WebViewController(const QUrl &url, const QString &htmlString);
    void setupUserAgent() const;
    bool isFirstScreenOnPhone() const;
    void showBackButton();
    void hideActivity();
    void actionBack();

    const QUrl loadURL_;
    const QString htmlString_;
    const std::shared_ptr<UIBarButtonItem> activityItem_, backItem_;
    Weak<UIWebViewDelegate> delegate_;
    Weak<WebViewControllerDelegate> controllerDelegate_;
    Subscription userAgentCheck_;
    bool dismissesImmediately_ = false;
    bool overridesLeftBarButtonItem_ = true;
    bool hidesBackButton_ = false;
};
