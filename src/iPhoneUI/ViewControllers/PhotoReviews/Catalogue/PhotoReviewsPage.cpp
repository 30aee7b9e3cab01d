/*
 * Fills a catalogue sheet with controls for the device's camera, buttons that open the photo
 * screens, and two views from the review form. The camera controls change the object that the
 * screens also ask for access, so a setting made here affects a screen opened afterwards. The
 * buttons go through routes, and therefore need the handlers that installPhotoReviewScreens
 * registers.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Catalogue/Pages.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/PhotoReviews/InStay/RZRInStayPhotosView.h"
#include "UI/PhotoReviews/Thumbnails/RZRReviewComposePhotosView.h"

// The id is the same as the one in the notification route below, so both ways work on the same
// review. Once its status is no longer New, the notification route opens the closing screen
// instead of the camera.
static std::shared_ptr<RZCompletedResvana> makeCataloguedStay()
{
    auto stay = std::make_shared<RZCompletedResvana>();
    stay->resvana_id = "catalogue";
    stay->bookerFirstName = "Ada";
    stay->hotelName = "Harbour House";
    return stay;
}

static void addCamera(CatalogueSheet &sheet)
{
    DeviceCamera &camera = DeviceCamera::current();
    const auto simulation = std::make_shared<UISwitch>(), failure = std::make_shared<UISwitch>();
    simulation->setOn(camera.isSimulated());
    // The handler gets a plain pointer to its own switch, since a shared one would let the switch
    // keep itself alive. Switching off sets a null image as the view.
    simulation->on(ValueChanged, [&camera, control = simulation.get()] {
        camera.rearView = control->isOn() ? UIImage::named("placeholderroomsnew1").bitmap() : QImage();
    });
    failure->setOn(camera.fails);
    failure->on(ValueChanged, [&camera, control = failure.get()] { camera.fails = control->isOn(); });
    // In the order of the statuses.
    const auto access = std::make_shared<UISegmentedControl>(QStringList{"Ask", "Restricted", "Denied", "Authorised"});
    // The index is cast to the status and back without a table, so a new status needs a segment at
    // the same position.
    access->setSelectedSegmentIndex(int(camera.authorization));
    access->on(ValueChanged, [&camera, control = access.get()] {
        camera.authorization = CameraAuthorizationStatus(control->selectedSegmentIndex());
    });
    sheet.card("The device's camera");
    sheet.addNamed("Sees a room", simulation);
    sheet.addNamed("Fails", failure);
    sheet.add(access);
}

void showPhotoReviews(CatalogueSheet &sheet)
{
    addCamera(sheet);
    sheet.card("Photos of a stay");
    sheet.addButton("Take them", [&sheet] { open(sheet, PhotoReviewComposeRoute{makeCataloguedStay()}); });
    sheet.addButton("Take them after a notification", [&sheet] { open(sheet, PhotoReviewRoute{"catalogue"}); });
    sheet.addButton("Add them", [&sheet] { open(sheet, AddPhotosRoute{makeCataloguedStay()}); });

    sheet.card("In the review form");
    sheet.add(std::make_shared<RZRReviewComposePhotosView>());
    const auto page = std::make_shared<RZRInStayPhotosView>();
    page->titleLabel()->setText("Add photos of your stay");
    page->setSpacerHeight(24);
    sheet.card("In the review during the stay");
    sheet.add(page, 420);
}
