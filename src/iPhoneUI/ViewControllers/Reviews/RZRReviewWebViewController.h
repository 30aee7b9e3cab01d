#pragma once

#include "Core/Support/Identity/UnsentTextOwner.h"
#include "UI/Presentation/Web/WebViewController.h"

// Posted for the screen.
inline const QString RZRReviewWebViewControllerDidSubmitReviewNotification =
    QStringLiteral("RZRReviewWebViewControllerDidSubmitReviewNotification");

// The web form in which a guest reviews a stay. It doesn't close itself. What was entered without being sent is there
// again when the form is opened the next time.
class RZRReviewWebViewController : public WebViewController, public UnsentTextOwner
{
public:
    explicit RZRReviewWebViewController(const QUrl &url);

    void setShowsCancelButtonItem(bool shows);

    // Called when the user cancels, and once when the review has been submitted.
    std::function<void(bool submitted)> didComplete;

    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    bool webViewShouldStartLoad(UIWebView &view, const URLRequest &request, UIWebViewNavigationType type) override;
    void webViewDidFinishLoad(UIWebView &view) override;
    void webViewDidFailLoad(UIWebView &view, const Error &error) override;

private:
    void complete(bool submitted);
    void keepInput();

    bool isSubmitting_ = false; // in the latest request
    bool mayHaveArrived_ = false;
    bool isSubmitted_ = false;
};
