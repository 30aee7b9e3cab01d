/*
 * Shows the same two-night receipt three times: with its default settings, with discounts on the
 * items, and with discounts on the total. The last two also show the footer with the total.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Receipts/RUIReceiptView.h"

// Makes a new receipt on each call, because the callers switch options on the object they get.
// With a shared one, the options of one card would show on the others.
static std::shared_ptr<RUIReceiptView> twoNights(double breakfast)
{
    auto receipt = std::make_shared<RUIReceiptView>(CurrencyCode("EUR"));
    receipt->addReceiptItem({.itemDescription = "Double room with a view of the harbour, 2 nights",
                             .itemPrice = 240,
                             .itemDiscounts = {{15, "Value deal", "ricon-valuedeal"}}});
    receipt->addReceiptItem({.itemDescription = "Breakfast", .itemPrice = breakfast});
    return receipt;
}

void showReceipts(CatalogueSheet &sheet)
{
    sheet.card("Items");
    // A breakfast at 0 shows how an item that costs nothing is written.
    sheet.add(twoNights(0));

    const auto withDiscounts = twoNights(27.5);
    withDiscounts->setShouldShowDiscountOnItems(true);
    withDiscounts->setShouldShowTotalFooter(true);
    sheet.card("Discounts on items");
    sheet.add(withDiscounts);

    const auto withTotal = twoNights(27.5);
    withTotal->setShouldShowDiscountsOnTotal(true);
    withTotal->setShouldShowTotalFooter(true);
    sheet.card("Discounts on the total");
    sheet.add(withTotal);
}
