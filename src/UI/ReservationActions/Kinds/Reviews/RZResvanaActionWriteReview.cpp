/*
 * Opens one of three review forms: the composer on a phone, and on a tablet the form screen or a
 * web page, as an experiment decides. The web page reports its progress to this action, which is
 * its delegate. A submission in either tablet form refreshes the reservation in the store.
 */
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionWriteReview.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Reviews/WebForm/RZRReviewWebTracker.h"
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/URLLoading/URLRequest.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"

RZResvanaActionWriteReview::RZResvanaActionWriteReview(std::shared_ptr<RZCompletedResvana> resvana,
                                                       Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_write_review");
}

bool RZResvanaActionWriteReview::isOfferedFor(const RZCompletedResvana &resvana)
{
    return resvanaEligibleForWritingReview(resvana);
}

void RZResvanaActionWriteReview::handle()
{
    // Recorded before the eligibility check, so it also counts taps that open nothing.
    GoogleAnalyticsHelper::trackEvent("Post Stay Review Opened", "Post Stay Reviews");
    if (!isOfferedFor(*resvana()))
        return;
    leaveBreadcrumb();
    trackEventWithName("Write review");
    if (!Device::isTablet())
        openComposer();
    else if (trackVariant("revc_fix_review_webform") == 1)
        openReviewForm();
    else
        openWebPage();
    // Recorded for all three forms, not just for the web page.
    EventLog::skrell("review_after_stay_web_page_opened", {{"from", "resvanaslist"}});
}

void RZResvanaActionWriteReview::openComposer() const
{
    openRoute(ReviewComposeRoute{resvana()->resvana_id, resvana()->reviewInvitationID});
}

void RZResvanaActionWriteReview::openReviewForm() const
{
    // Holds the reservation rather than the action, as that is all the refresh needs. Closing the
    // form without submitting refreshes nothing.
    const auto refresh = [resvana = resvana()](bool submitted) {
        if (submitted)
            AggregateResvanaCloud::instance()->refreshResvana(*resvana);
    };
    openRoute(ReviewFormRoute{.invitationID = resvana()->reviewInvitationID, .completion = refresh});
}

void RZResvanaActionWriteReview::openWebPage()
{
    RZRReviewWebTracker::trackFormOpened();
    const QUrl url = RZReviewURLFormatter::formURL(resvana()->reviewInvitationID);
    const auto page = std::make_shared<WebViewController>(url);
    page->setControllerDelegate(this);
    // The page now keeps its delegate alive, even if the list drops the action while the form is
    // open. The action holds no reference to the page, so this makes no cycle.
    page->attached<std::shared_ptr<RZResvanaAction>>() = retained(this);
    if (UIViewController *const presenter = presentingViewController())
        pushScreen(*presenter, [&] { return page; });
}

bool RZResvanaActionWriteReview::webViewControllerShouldStartLoad(WebViewController &, const URLRequest &request,
                                                                  UIWebViewNavigationType)
{
    // Requests other than GET, such as the POST of a form, are reported. The result is the same
    // for all requests, so none is held back.
    if (request.method != u"GET")
        RZRReviewWebTracker::trackRequest(request);
    return true;
}

void RZResvanaActionWriteReview::webViewControllerDidFinishLoading(WebViewController &page, const URLRequest &request)
{
    // Called for each page that finishes loading, the form included, so anything but the
    // confirmation page is passed over.
    if (!RZReviewURLFormatter::isConfirmationURL(request.url, page.originalURL()))
        return;
    page.setDismissImmediatelyWhenBackIsTapped(true); // the form can't be used again
    RZRReviewWebTracker::trackReviewSubmitted();
    AggregateResvanaCloud::instance()->refreshResvana(*resvana());
}
