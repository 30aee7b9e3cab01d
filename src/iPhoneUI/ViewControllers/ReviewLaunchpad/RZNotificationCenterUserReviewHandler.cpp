/*
 * Fetches one review at a time behind a loading sheet and then opens it from the given screen. The
 * return value tells that loading has started, not that a review was shown.
 */
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZNotificationCenterUserReviewHandler.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"

bool RZNotificationCenterUserReviewHandler::openUserReviewWithID(const QString &reviewID, UIViewController &from)
{
    if (request_)
        return false;
    // Set before the request starts, so that the completion finds the sheet in loading_ and can
    // take it over.
    loading_ =
        ApplicationServices::shared().showLoading(translatedStringForTag("loading"), [this] { request_.cancel(); });
    request_ = RZRUserReviewManager::fetchReviewWithReviewID(
        reviewID,
        [this, from = Weak<UIViewController>(&from)](const std::optional<RZRUserReview> &review, const Error &) {
            // The sheet stays until the review has slid in.
            const auto sheet = std::make_shared<LoadingToken>(std::exchange(loading_, {}));
            // The starting screen is held weakly and may be gone by now. Returning here drops the
            // last reference to the sheet's token.
            if (!review || !from || !open(*from.get(), LoadedUserReviewRoute{std::make_shared<RZRUserReview>(*review)}))
                return;
            // The empty completion exists to hold the token until the transition ends; without a
            // transition, the token goes at once.
            if (const auto transition = from->transitionCoordinator())
                transition->animateAlongsideTransition({}, [sheet](const auto &...) {});
        });
    return true;
}
