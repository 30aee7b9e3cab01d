/*
 * Declares the review action, which is also the delegate of the web form and learns of a
 * submission that way.
 */
#pragma once

#include "UI/Presentation/Web/WebViewController.h"
#include "UI/ReservationActions/RZResvanaAction.h"

// Opens the phone's review form, or the web form on a tablet.
class RZResvanaActionWriteReview : public RZResvanaAction, public WebViewControllerDelegate
{
public:
    RZResvanaActionWriteReview(std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter);

    static bool isOfferedFor(const RZCompletedResvana &resvana);

private:
    void handle() override;
    void openComposer() const;
    void openReviewForm() const;
    // Not const like the other two, because the page takes this action as its delegate and calls
    // non-const methods on it.
    void openWebPage();

    bool webViewControllerShouldStartLoad(WebViewController &, const URLRequest &request,
                                          UIWebViewNavigationType) override;
    void webViewControllerDidFinishLoading(WebViewController &, const URLRequest &request) override;
};
