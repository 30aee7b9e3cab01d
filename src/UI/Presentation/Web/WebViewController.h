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

// An in-app web page. The back button goes through the page history before closing the screen.
class WebViewController : public UIViewController, public UIWebViewDelegate
{
public:
    explicit WebViewController(const QUrl &url);
    explicit WebViewController(const QString &htmlString);

    const QUrl &originalURL() const { return loadURL_; }
    UIWebView &webView();
    // Loads the first page, also when the user tries again after a failure.
    virtual void reloadURL();

    // Receives load callbacks and can veto a request first.
    void setDelegate(Weak<UIWebViewDelegate> delegate) { delegate_ = std::move(delegate); }
    void setControllerDelegate(Weak<WebViewControllerDelegate> delegate) { controllerDelegate_ = std::move(delegate); }
    // The back button closes the screen regardless of the history.
    void setDismissImmediatelyWhenBackIsTapped(bool dismisses) { dismissesImmediately_ = dismisses; }
    // If false, the navigation bar gets no history back button.
    void setOverridesLeftBarButtonItem(bool overrides) { overridesLeftBarButtonItem_ = overrides; }
    // Shows only the arrow on the back button.
    void setHidesBackButton(bool hides) { hidesBackButton_ = hides; }

    void loadView() override;
    void viewDidLoad() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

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
    Subscription userAgentCheck_, keyboardInset_;
    bool dismissesImmediately_ = false;
    bool overridesLeftBarButtonItem_ = true;
    bool hidesBackButton_ = false;
};
