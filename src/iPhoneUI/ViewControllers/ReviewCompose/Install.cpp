/*
 * Connects the review form to the app by registering its route and its catalogue page. For a
 * route, the form is created, given a handler for its end and wrapped in a form sheet.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeViewController.h"

static std::shared_ptr<UIViewController> makeReviewCompose(const ReviewComposeRoute &route)
{
    // Without both IDs no form is made, and the caller gets null.
    if (route.resvanaID.isEmpty() || route.reviewInvitationID.isEmpty())
        return nullptr;
    const auto form = std::make_shared<RZRReviewComposeViewController>(route.resvanaID, route.reviewInvitationID);
    // The form stores this handler, so capturing it by shared pointer would create a cycle and
    // keep it alive for good. The raw pointer is enough while the form runs its own handler.
    form->didComplete = [form = form.get(), completion = route.completion](bool isSubmitted) {
        // The form itself would close only a screen that has opened above it. It may also have left already.
        const auto presenter = form->presentingViewController();
        (presenter ? *presenter : *form).dismissViewController(true, [=] {
            // Runs after the dismissal, and calls the completion only for a submitted review. The
            // completion is copied into this closure, so it doesn't depend on the form still
            // existing.
            if (isSubmitted && completion)
                completion();
        });
    };
    return inFormSheet(form);
}

void installReviewCompose(FeatureRegistry &app)
{
    app.route<ReviewComposeRoute>(presenting(makeReviewCompose));
    app.addCataloguePage({"Review form", "Questions, answers, popups, photo buttons", showReviewForm});
}
