/*
 * Registers the route that starts a post about a property, and a catalogue page with samples.
 * startPost creates the object that runs the post, ties it to the page and calls the method for
 * the requested kind.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/RZDeeplinkContentComposingController.h"

static bool startPost(UIViewController &page, const HotelPostRoute &route)
{
    // A page that already presents a screen can't present another, so the request is turned down.
    if (page.presentedViewController())
        return false;
    const auto posting = std::make_shared<RZDeeplinkContentComposingController>(page, route.hotel);
    // The local pointer ends with this function, so the page holds the object while the post goes
    // on. A later post from the same page takes its place.
    page.attached<std::shared_ptr<RZDeeplinkContentComposingController>>() = posting;
    switch (route.kind) {
    case HotelPostRoute::Kind::Picture: posting->postPicture(); break;
    case HotelPostRoute::Kind::Review: posting->writeReview(); break;
    case HotelPostRoute::Kind::CheckIn: posting->checkIn(); break;
    }
    return true;
}

void installPropertyPosts(FeatureRegistry &app)
{
    app.route<HotelPostRoute>(startPost);
    app.addCataloguePage({"Posts about a property", "A check-in, a short review, thanks", showPropertyPosts});
}
