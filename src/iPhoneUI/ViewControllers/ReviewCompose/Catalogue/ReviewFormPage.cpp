/*
 * Fills a catalogue sheet with sample controls of the review form and a button that opens the form
 * itself. showReviewForm names a card for each group, and the helper called next adds that group's
 * samples. The samples are built from fixed texts and states, without a reservation or stored
 * answers behind them.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/Catalogue/Pages.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Reviews/Controls/RZRDeleteView.h"
#include "UI/Reviews/Controls/RZRPopupView.h"
#include "UI/Reviews/Controls/RZRSelectionIndicatorView.h"
#include "UI/Reviews/Controls/ReviewButtons.h"
#include "UI/Reviews/Controls/ReviewImages.h"
#include "UI/Reviews/Form/RZRReviewComposeAnswerView.h"
#include "UI/Reviews/Form/RZRReviewComposeDetailsCellView.h"
#include "UI/Reviews/Rating/RZRCompletionView.h"

static void addAnswers(CatalogueSheet &sheet)
{
    const auto answers = std::make_shared<RZRReviewComposeAnswerView>();
    // The first row keeps the default look. This one differs in style, outline, size and spacing,
    // and adds the very poor option.
    const auto thinAnswers = std::make_shared<RZRReviewComposeAnswerView>(RZRRatingOptionViewStyle::Colorful);
    thinAnswers->setShowsVeryPoorOption(true);
    thinAnswers->setThinAnswerOutline(true);
    thinAnswers->setAnswerSize(28);
    thinAnswers->setOptionsSpacing(16);
    for (const auto &row : {answers, thinAnswers}) {
        // The handler ignores the chosen option, so nothing is recorded from these rows.
        row->didSelectOption = [](RZRReviewComposeAnswerOption) {};
        sheet.add(row);
    }
}

static void addPopups(CatalogueSheet &sheet)
{
    // Designated initializers must follow the order in which Content declares its fields, so a new
    // field has to be inserted at its own place.
    const auto thanks = std::make_shared<RZRPopupView>(RZRPopupView::Content{
        .title = "Thank you",
        .text = "Other travellers can see your photos soon.",
        .primaryButtonTitle = "Done",
        .secondaryButtonTitle = "Terms and conditions",
        .accessoryView = std::make_shared<RZRCompletionView>(),
    });
    // Both buttons get a handler that does nothing, so no terms are opened from here.
    thanks->primaryButtonTapped = thanks->secondaryButtonTapped = [] {};
    sheet.add(thanks);
}

static void addRows(CatalogueSheet &sheet)
{
    using Row = RZRReviewComposeDetailsCellView;
    // The three rows cover three row types in different states: an option with the alert icon, a
    // selected row with a value, and a text field without input.
    const auto missing = std::make_shared<Row>(Row::Type::Option, IconGlyph::briefcase, "Purpose of your trip");
    missing->setShowsAlertIcon(true);
    const auto selected = std::make_shared<Row>(Row::Type::Selectable, IconGlyph::people, "Who did you travel with?");
    selected->setValue("Friends");
    selected->setSelected(true);
    // The last argument of a text field row is its placeholder, as in the name row of the form,
    // not a typed value.
    const auto typed = std::make_shared<Row>(Row::Type::TextField, IconGlyph::person, "Anonymous");
    for (const auto &row : {missing, selected, typed})
        sheet.add(row);
}

static void addPhotoControls(CatalogueSheet &sheet)
{
    const auto library = photoLibraryButton();
    // The library button and the remove mark get a navy background here, while the camera button
    // and the add button are shown as they come.
    library->setBackgroundColor(resvanaNavyBlueColor());
    const auto selected = std::make_shared<UIImageView>(smallCameraImage());
    // The indicator is a subview that fills the image view, so it's drawn over the camera image.
    addFillingSubview(*selected, std::make_shared<RZRSelectionIndicatorView>());
    const auto remove = std::make_shared<RZRDeleteView>();
    remove->setBackgroundColor(resvanaNavyBlueColor());
    remove->setVisible(true);
    sheet.addNamed("Take", cameraButton());
    sheet.addNamed("Choose", library);
    sheet.addNamed("Selected", selected);
    sheet.addNamed("Remove", remove);
    sheet.add(addPhotosButton());
}

void showReviewForm(CatalogueSheet &sheet)
{
    sheet.card("The form");
    // Both IDs have to be filled in, because the route's handler makes no form if either is empty.
    // The route has no completion, so nothing further runs after a submission. The handler refers
    // to the sheet and must not outlive it.
    sheet.addButton("Write a review", [&sheet] { open(sheet, ReviewComposeRoute{"410000001", "invitation"}); });
    sheet.card("Answers");
    addAnswers(sheet);
    sheet.card("Rows");
    addRows(sheet);
    sheet.card("A popup");
    addPopups(sheet);
    sheet.card("Photos");
    addPhotoControls(sheet);
}
