/*
 * Shows a running activity animation and two buttons that cover the page with a loading sheet,
 * with or without selling points. The loading sheet is stored with the page and not in a local
 * variable, as it has to outlive the tap that opened it.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Views/UIWindow.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"
#include "UI/Presentation/Loading/ResvanaActivityView.h"

// Shows the sheet until the user cancels or leaves the page.
static void wait(CatalogueSheet &page, const QString &message, bool showsUSPs)
{
    // A reference to the page's own slot, so the assignment below stores the sheet there. A sheet
    // left from an earlier tap is destroyed by that assignment, after the new one has been made.
    auto &shown = page.attached<std::unique_ptr<RZLoadingSheet>>();
    shown = std::make_unique<RZLoadingSheet>(std::make_shared<RZLoadingSheetQueue>(page.view()->window()));
    shown->setMessage(message);
    shown->setShowUSPs(showsUSPs);
    // Nothing to do here: after a cancel the object stays in its slot until the next one replaces
    // it.
    shown->setCancelCallback([] {});
    shown->show();
}

void showWaiting(CatalogueSheet &sheet)
{
    const auto activity = std::make_shared<ResvanaActivityView>();
    activity->startAnimating();
    sheet.card("Activity indicator");
    sheet.addNamed("Brand animation", activity);

    sheet.card("Loading sheets");
    sheet.addButton("With a selling point", [&sheet] { wait(sheet, "Finding the best places", true); });
    sheet.addButton("With a message alone", [&sheet] { wait(sheet, "Please wait…", false); });
}
