/*
 * Offers three buttons on a catalogue sheet that push the check-in form, the review form and the
 * thanks screen. The forms get a sample property. They report their end through a callback and
 * don't close themselves, so the functions here supply callbacks that pop the screen.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/Catalogue/Pages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelReviewComposerViewController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/ThanksForSubmittingViewController.h"

template <class Composer>
static std::shared_ptr<UIViewController> makeComposer(CatalogueSheet &sheet)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Harbour House";
    hotel->hotel_class = HotelClass(4);
    auto composer = std::make_shared<Composer>(hotel);
    // The flag is ignored, so cancelling and submitting both just go back. The sheet is captured
    // by reference and must outlive the screen pushed above it.
    composer->callback = [&sheet](bool) { navigationController(sheet)->popViewController(true); };
    return composer;
}

static std::shared_ptr<UIViewController> makeThanks(CatalogueSheet &sheet)
{
    auto thanks = std::make_shared<ThanksForSubmittingViewController>(ThanksForSubmittingKind::Review);
    thanks->callback = [&sheet] { navigationController(sheet)->popViewController(true); };
    return thanks;
}

void showPropertyPosts(CatalogueSheet &sheet)
{
    sheet.card("What a traveller can post without a reservation");
    sheet.addButton("Check in", [&sheet] {
        // The check-in form has no include of its own here: its type comes with the review form's
        // header, as its base class.
        pushScreen(sheet, [&] { return makeComposer<HotelCheckinComposerViewController>(sheet); });
    });
    sheet.addButton("Write a review", [&sheet] {
        pushScreen(sheet, [&] { return makeComposer<HotelReviewComposerViewController>(sheet); });
    });
    sheet.addButton("Thanks", [&sheet] { pushScreen(sheet, [&] { return makeThanks(sheet); }); });
}
