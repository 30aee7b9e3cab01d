/*
 * Fills a catalogue sheet with buttons that open popups, alerts, an action sheet and toasts.
 * showPopups itself lays out only cards and buttons; what they open is built inside the callbacks,
 * so a second tap makes a new object and keeps nothing from the first. Callbacks that need a
 * presenter or a view to draw over capture the sheet by reference, so the sheet has to outlive its
 * buttons.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/CustomActionSheet.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"
#include "UI/Presentation/Alerts/ToastMessage.h"
#include "UI/Presentation/Popups/RZPopupAlertController.h"
#include "UI/Presentation/Popups/RZPopupController.h"

static const QString question =
    QStringLiteral("May we tell you when the property answers? You can change your mind at any time.");

// The caller picks only the title; picture, question and actions stay the same, so a short and a
// long title can be compared on equal terms.
static void showPopup(CatalogueSheet &from, const QString &title)
{
    const auto content = std::make_shared<RZPopupAlertController>(UIImage::named("push_alert"), question);
    // Kept in a variable because the same object goes both into the list of actions and into the
    // preferred action below. Two separate actions with equal texts would not be the same one.
    const auto accept = std::make_shared<RZPopupAction>("Go to Settings", nullptr, true);
    content->setTitle(title);
    content->setPopupActions({accept, std::make_shared<RZPopupAction>("No, thanks", nullptr, true)});
    content->setPreferredPopupAction(accept);
    // The alert is only the content. RZPopupController wraps it, and the wrapper is what gets
    // presented.
    from.presentViewController(std::make_shared<RZPopupController>(content), true);
}

// Needs no sheet, unlike its neighbours, since the alert is shown without a presenter. That lets
// showPopups pass the function itself as a callback.
static void showCustomAlert()
{
    const auto alert =
        std::make_shared<RZCustomAlertViewController>("May we use your location to tell what is near you?");
    alert->setCustomView(std::make_shared<UIImageView>(UIImage::named("pointOfInterestOnMap")));
    alert->addAction(std::make_shared<RZCustomAlertAction>("Go to Settings"));
    alert->addAction(std::make_shared<RZCustomAlertAction>("No, thanks", RZCustomAlertActionStyle::Secondary));
    alert->show();
}

static void openMapSheet(CatalogueSheet &from)
{
    const auto sheet = std::make_shared<CustomActionSheet>("Map");
    // A lambda that makes lambdas: say("...") returns the callback for one button. The text is
    // held as a bare pointer until the tap, so pass string literals, which live as long as the
    // program.
    const auto say = [&from](const char *what) { return [&from, what] { showToastMessage(*from.view(), {what}); }; };
    // Cancel has nothing to report, so it gets a null callback and is marked by its kind instead.
    addButtons(*sheet,
               {{"Search this area", say("Searching this area")},
                {"Satellite", say("Seen from above")},
                {"Cancel", nullptr, ActionSheetButtonKind::Cancel}});
    sheet->showInView(*from.view());
}

void showPopups(CatalogueSheet &sheet)
{
    sheet.card("Popups");
    sheet.addButton("With a picture", [&sheet] { showPopup(sheet, "Notifications"); });
    sheet.addButton("With a long title", [&sheet] {
        showPopup(sheet, "Notifications about your stay, your property and everything around it");
    });

    sheet.card("Alerts");
    sheet.addButton("In our own look", showCustomAlert);
    sheet.addButton("Message", [] { showMessage("Your list is empty.", "Nothing to share"); });
    sheet.addButton("Question",
                    [] { showMessage("It's free until Friday.", "Cancel your stay?", "Keep it", {"Cancel stay"}); });
    sheet.addButton("Sheet", [&sheet] { openMapSheet(sheet); });

    sheet.card("Toasts");
    sheet.addButton("Short", [&sheet] { showToastMessage(*sheet.view(), {"Saved to your list"}); });
    sheet.addButton("Long", [&sheet] {
        showToastMessage(*sheet.view(),
                         {"This property has just been reserved by somebody else. "
                          "There are others like it nearby."});
    });
}
