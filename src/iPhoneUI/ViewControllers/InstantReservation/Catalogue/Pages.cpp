/*
 * Adds a sample label cell, with fixed text and a visible chevron, to a catalogue sheet under a
 * caption, at a height of 64.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyLabelCell.h"

void showInstantReservationRows(CatalogueSheet &sheet)
{
    const auto link = std::make_shared<RZBookInstantlyLabelCell>();
    link->titleLabel()->setText("Conditions");
    link->setDisclosureIndicatorHidden(false);
    sheet.card("A link with a chevron");
    sheet.add(link, 64);
}
