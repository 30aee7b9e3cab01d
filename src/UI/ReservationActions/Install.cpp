/*
 * Adds a catalogue page that shows one list of actions twice, collapsed and expanded. The actions
 * come from the real factory, fed with a default-constructed reservation and no presenter, since
 * the page draws them without running them.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"
#include "UI/ReservationActions/View/ResvanaActionsView.h"

static void showReservationActions(CatalogueSheet &sheet)
{
    const auto resvana = std::make_shared<RZCompletedResvana>();
    const RZResvanaActionsFactory factory(resvana, nullptr);
    const ResvanaActions actions{factory.manageResvanaAction(), factory.viewConfirmationAction(),
                                 factory.openReviewLaunchpadAction(), factory.showAttractionPassAction(),
                                 factory.removeFromListAction()};
    for (const auto state : {ResvanaActionsViewState::Collapsed, ResvanaActionsViewState::Expanded}) {
        sheet.card(state == ResvanaActionsViewState::Collapsed ? "Collapsed" : "Expanded");
        // Each state gets its own view, as both cards are on the page together.
        const auto view = std::make_shared<ResvanaActionsView>();
        view->setActions(actions, 3);
        view->setState(state);
        // Measured after the actions and the state are set, so the height fits what the card
        // shows.
        sheet.add(view, view->sizeThatFits({}).height());
    }
}

void installUIReservationActions(FeatureRegistry &app)
{
    app.addCataloguePage({"Reservation actions", "What a reservation offers", showReservationActions});
}
