/*
 * Connects the routes of the photo screens with functions that build them, and adds their page to
 * the catalogue. Two of the builders also wire didComplete, as those screens don't close
 * themselves: the screen is dismissed first, and the route's completion runs from the dismissal's
 * callback. The notification route has no completion and chooses its screen by the state of the
 * stored review.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/AddPhotos/RZRAddPhotosViewController.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Composer/RZPRCameraViewController.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Composer/RZRPhotoReviewComposeViewController.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRDoneViewController.h"

static std::shared_ptr<UIViewController> makeAddPhotos(const AddPhotosRoute &route)
{
    // The route's stay is dereferenced here, so it must not be null.
    const auto screen = std::make_shared<RZRAddPhotosViewController>(*route.resvana);
    // The screen owns this callback, so it holds a plain pointer to the screen; a shared one would
    // form a cycle. The completion is copied because the route is only a reference.
    screen->didComplete = [screen = screen.get(), completion = route.completion](bool isSubmitted) {
        screen->dismissViewController(true, [isSubmitted, completion] {
            // Runs the completion only after a submission; closing the form without one stays
            // silent.
            if (isSubmitted && completion)
                completion();
        });
    };
    return inFormSheet(screen);
}

static std::shared_ptr<UIViewController> makePhotoReviewComposer(const PhotoReviewComposeRoute &route)
{
    const auto screen = std::make_shared<RZRPhotoReviewComposeViewController>(route.resvana);
    // Unlike for the added photos, the completion hears of both outcomes, with false standing for
    // a cancelled session.
    screen->didComplete = [screen = screen.get(), completion = route.completion](bool isFinished) {
        screen->dismissViewController(true, [isFinished, completion] {
            if (completion)
                completion(isFinished);
        });
    };
    return std::make_shared<ResvanaNavigationController>(screen);
}

static std::shared_ptr<UIViewController> makePhotoReview(const PhotoReviewRoute &route)
{
    // Only a review with the status New leads to the camera. Any other status opens the closing
    // screen, so an old notification doesn't start a second round of photos.
    const RZPhotoReview review = RZPhotoReviewsManager::loadReviewForResvana(route.resvanaID);
    if (review.reviewStatus == RZPhotoReview::Status::New)
        return std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZPRCameraViewController>(route.resvanaID));
    return std::make_shared<ResvanaNavigationController>(std::make_shared<RZPRDoneViewController>(route.resvanaID));
}

void installPhotoReviewScreens(FeatureRegistry &app)
{
    app.route<AddPhotosRoute>(presenting(makeAddPhotos));
    app.route<PhotoReviewComposeRoute>(presenting(makePhotoReviewComposer));
    app.route<PhotoReviewRoute>(presenting(makePhotoReview));
    app.addCataloguePage({"Photos of a stay", "Camera, thumbnails, photo screens", showPhotoReviews});
}
