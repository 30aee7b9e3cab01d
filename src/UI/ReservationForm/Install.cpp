/*
 * Adds a catalogue page that shows parts of the reservation form on their own, outside a real
 * reservation. Registration hands over showReservationFormParts, which fills a given sheet with
 * the travel purpose cell and a button that opens the text editor.
 */
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"
#include "UI/ReservationForm/TextEditor/NewResvanaProcessTextEditorViewController.h"

static void presentSampleTextEditor(UIViewController &presenter)
{
    const auto editor = std::make_shared<NewResvanaProcessTextEditorViewController>();
    const auto close = guarded(&presenter, [&presenter] { presenter.dismissViewController(true); });
    editor->setTitle("Special requests");
    editor->setSubtitle("Up to 200 characters for the property");
    // The subtitle above names the same limit, so change both together.
    editor->maximumTextLength = 200;
    // Finishing and cancelling both just close the editor; the sample drops the text.
    editor->completion = [close](const QString &) { close(); };
    editor->cancelation = close;
    presenter.presentViewController(std::make_shared<ResvanaNavigationController>(editor), true);
}

static void showReservationFormParts(CatalogueSheet &sheet)
{
    // Built without a change block, so the page isn't told of choices.
    const auto purpose = std::make_shared<PurposeOfTheTripTableViewCell>();
    purpose->setTravelPurpose(TravelPurpose::Leisure);
    sheet.card("Travel purpose");
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{purpose}));
    sheet.card("Longer texts");
    sheet.addButton("Open the text editor", [&sheet] { presentSampleTextEditor(sheet); });
}

void installUIReservationForm(FeatureRegistry &app)
{
    app.addCataloguePage({"Reservation form", "Travel purpose and text editor", showReservationFormParts});
}
