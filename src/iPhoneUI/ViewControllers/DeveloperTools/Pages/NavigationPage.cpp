/*
 * Shows the ways to bring up another screen: pushing onto the navigation stack, presenting over
 * the current one, and asking through an alert. The buttons' closures refer to the sheet they
 * stand on, which then acts as the starting point. New sheets receive a function that fills them,
 * so pages can open further pages.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Catalogue/CatalogueSheet.h"

static void showSheet(CatalogueSheet &sheet)
{
    sheet.card("A presented screen");
    sheet.note("Escape closes it too.");
    // The sheet here is the presented one, which this function fills, and it dismisses itself.
    sheet.addButton("Close", [&sheet] { sheet.dismissViewController(true); });
}

static void present(CatalogueSheet &from, UIModalPresentationStyle style)
{
    const auto presented = std::make_shared<CatalogueSheet>("Presented", showSheet);
    // The style has to be set before presenting, when it is read.
    presented->setModalPresentationStyle(style);
    from.presentViewController(presented, true);
}

static void ask(CatalogueSheet &from, UIAlertControllerStyle style)
{
    const auto alert = std::make_shared<UIAlertController>("Cancel your stay?", "It's free until Friday.", style);
    // The actions have no handlers, so either answer just closes the alert.
    alert->addAction(std::make_shared<UIAlertAction>("Cancel stay", UIAlertActionStyle::Destructive));
    alert->addAction(std::make_shared<UIAlertAction>("Keep it", UIAlertActionStyle::Cancel));
    from.presentViewController(alert, true);
}

void showNavigation(CatalogueSheet &sheet)
{
    sheet.card("Stack");
    sheet.note("Swipe from the edge or press Escape to go back.");
    sheet.addButton("Push a screen", [&sheet] {
        // Passes this very function on, so the pushed screen has the same buttons and the stack
        // can grow further.
        const auto further = std::make_shared<CatalogueSheet>("Pushed", showNavigation);
        navigationController(sheet)->pushViewController(further, true);
    });

    sheet.card("Presented");
    sheet.addButton("Full screen", [&sheet] { present(sheet, UIModalPresentationStyle::FullScreen); });
    sheet.addButton("Form sheet", [&sheet] { present(sheet, UIModalPresentationStyle::FormSheet); });

    sheet.card("Questions");
    sheet.addButton("Alert", [&sheet] { ask(sheet, UIAlertControllerStyle::Alert); });
    sheet.addButton("Action sheet", [&sheet] { ask(sheet, UIAlertControllerStyle::ActionSheet); });
}
