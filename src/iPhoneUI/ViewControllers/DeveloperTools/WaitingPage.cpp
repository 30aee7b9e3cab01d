/*
 * Shows a running activity animation and two buttons that open a loading sheet over the window.
 * The sheet and its queue live in static variables, so there is one of each for the whole program.
 */
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"
#include "UI/Presentation/Loading/ResvanaActivityView.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSheet.h"

// Until the traveller cancels.
static void waitIn(UIWindow &window, const QString &message, bool showsUSPs)
{
    static std::unique_ptr<RZLoadingSheet> shown;
    static std::shared_ptr<RZLoadingSheetQueue> queue;
    // The old sheet goes first, while the queue it was made with is still there.
    shown.reset();
    // Recovers shared ownership from a plain reference, which works only for a window already held
    // by a shared_ptr.
    queue = std::make_shared<RZLoadingSheetQueue>(std::static_pointer_cast<UIWindow>(window.shared_from_this()));
    shown = std::make_unique<RZLoadingSheet>(queue);
    shown->setMessage(message);
    shown->setShowUSPs(showsUSPs);
    shown->setCancelCallback([] { shown.reset(); });
    shown->show();
}

void showWaiting(CatalogueSheet &sheet)
{
    sheet.card("At work");
    const auto activity = std::make_shared<ResvanaActivityView>();
    activity->startAnimating();
    sheet.addNamed("Brand animation", activity);

    sheet.card("Loading sheets");
    // The window is looked up at the tap, when the button is on screen and its view therefore has
    // one; while the page is being built it may not.
    sheet.addButton("With a selling point", [&sheet] { waitIn(*sheet.view()->window(), "Finding the best places", true); });
    sheet.addButton("With a message alone", [&sheet] { waitIn(*sheet.view()->window(), "Please wait…", false); });
}
