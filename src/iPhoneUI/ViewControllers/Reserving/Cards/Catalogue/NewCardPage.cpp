/*
 * Adds a card to the catalogue sheet for trying out the new-card form on an empty reservation. The
 * masked number of the entered card then appears on the sheet.
 */
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZCreditCardViewController.h"

#include "iPhoneUI/ViewControllers/Reserving/Cards/Catalogue/Pages.h"

void showNewCardScreen(CatalogueSheet &sheet)
{
    const auto stay = std::make_shared<Resvana>();
    stay->setHotel(std::make_shared<Hotel>());
    const auto number = CatalogueSheet::label("None yet", UIFont::systemFont(15), Qt::black);
    sheet.card("A card for one reservation");
    sheet.addNamed("Card", number);
    // The sheet is captured by reference and must outlive the button's handler; the reservation
    // and the label are kept alive by their shared pointers.
    sheet.addButton("Enter a card", [&sheet, stay, number] {
        // The form doesn't close itself, so the sheet is dismissed in both cases. Cancelling
        // leaves the earlier number in place.
        const auto finish = [&sheet, number](bool isCancelled, const std::shared_ptr<CreditCard> &card) {
            if (!isCancelled)
                number->setText(card->maskedNumber());
            sheet.dismissViewController(true);
        };
        sheet.presentViewController(
            std::make_shared<ResvanaNavigationController>(std::make_shared<RZCreditCardViewController>(stay, finish)),
            true);
    });
}
