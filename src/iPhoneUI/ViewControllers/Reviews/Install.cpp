/*
 * Connects the review screens to the app: one route opens a hotel's reviews, another presents the
 * review form, and a catalogue page shows sample views.
 */
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Reviews/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Reviews/HotelReviewsViewController_iPhone.h"
#include "iPhoneUI/ViewControllers/Reviews/RZRReviewWebViewController.h"

static bool openHotelReviews(UIViewController &from, const HotelReviewsRoute &route)
{
    if (!route.hotel)
        return false;
    // A modal screen is created without the booking bar, as isModal is passed for
    // shouldHideBookOption.
    const auto screen = std::make_shared<HotelReviewsViewController_iPhone>(route.hotel, route.isModal);
    const bool isOpen = route.isModal ? screen->presentWithCloseButton(from) : pushScreen(from, [&] { return screen; });
    // Started only once the screen is open, because the search lays out its view and may put up a
    // loading sheet.
    if (isOpen)
        screen->loadTillReview(route.upTo);
    return isOpen;
}

static std::shared_ptr<UIViewController> makeReviewForm(const ReviewFormRoute &route)
{
    const auto form = std::make_shared<RZRReviewWebViewController>(
        route.url.isEmpty() ? RZReviewURLFormatter::formURL(route.invitationID) : route.url);
    form->setShowsCancelButtonItem(true);
    // The form stores this callback itself, so capturing a shared pointer to the form would keep
    // it alive for good. The caller's completion runs only after the dismissal has ended.
    form->didComplete = [form = form.get(), completion = route.completion](bool submitted) {
        form->dismissViewController(true, [=] {
            if (completion)
                completion(submitted);
        });
    };
    return inFormSheet(form);
}

void installReviewScreens(FeatureRegistry &app)
{
    app.route<HotelReviewsRoute>(openHotelReviews);
    app.route<ReviewFormRoute>(presenting(makeReviewForm));
    app.addCataloguePage({"Reviews", "Scores and cards", showReviewViews});
}
