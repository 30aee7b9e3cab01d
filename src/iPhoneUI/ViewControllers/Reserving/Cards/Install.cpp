/*
 * Registers the card screens with the app: a route that presents the chooser of stored cards, and
 * a catalogue page for the new-card form. A new chooser is built for each presentation.
 */
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/ManageCCViewController.h"

static std::shared_ptr<UIViewController> makeStoredCardChooser(const StoredCardsRoute &route)
{
    const auto chooser = std::make_shared<ManageCCViewController>(route.stay);
    // With a source view the chooser opens as a popover without the section for adding a card;
    // otherwise it is a plain modal screen that has it.
    chooser->setShowAddCardSection(!route.sourceView);
    chooser->didDisappear = route.finished;
    auto navigation = std::make_shared<ResvanaNavigationController>(chooser);
    if (route.sourceView) {
        // The style comes first, because UIKit provides a popover controller only for the popover
        // style.
        navigation->setModalPresentationStyle(UIModalPresentationStyle::Popover);
        navigation->popoverPresentationController()->setSourceView(route.sourceView);
    }
    return navigation;
}

void installCardScreens(FeatureRegistry &app)
{
    app.route<StoredCardsRoute>(presenting(makeStoredCardChooser));
    app.addCataloguePage({"New card", "The form for a card that isn't in the profile", showNewCardScreen});
}
