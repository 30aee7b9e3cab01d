/*
 * Adds a page to the catalogue on which the view for empty lists can be seen with sample texts and
 * both of its buttons. The page is filled by showEmptyStates(), which is handed over as a
 * function.
 */
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/EmptyStates/RZMessageNotificationsNoDataView.h"
#include "UI/Navigation/FeatureRegistry.h"

static void showEmptyStates(CatalogueSheet &sheet)
{
    const UIImage icon = iconImage("ricon-bell", 72, resvanaGrayColor04());
    sheet.card("With buttons");
    const auto view = std::make_shared<RZMessageNotificationsNoDataView>(icon, titleGreetingUser("Nothing here yet"),
                                                                         "What will appear here, in a line or two.");
    view->firstButton()->setTitle("First button");
    view->secondButton()->setTitle("Second button");
    // The buttons start out hidden, so without this call the titles set above wouldn't be seen.
    view->setButtonsHidden(false);
    sheet.add(view);
}

void installUIEmptyStates(FeatureRegistry &app)
{
    app.addCataloguePage({"Empty lists", "In place of notifications or messages", showEmptyStates});
}
