/*
 * Fills a catalogue sheet with sample narrow rows and a separate view for the lowest viewed price.
 * Each row gets its hotel first and its selection second, and is measured before the sheet
 * receives it, because the sheet wants the height along with the view.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Properties/LowestViewedPriceView.h"
#include "iPadUI/Results/Cells/Catalogue/Pages.h"
#include "iPadUI/Results/Cells/SmallHotelCell.h"
#include "iPhoneUI/ViewControllers/Results/Card/Catalogue/Pages.h"

static void addRow(CatalogueSheet &sheet, const std::shared_ptr<Hotel> &hotel, bool isSelected)
{
    // Keeps 64 points free on smaller screens: a width of 390 gives 326, while from 632 upwards
    // the row stays at 568.
    const double width = std::min(568.0, UIScreen::main().bounds().width() - 64);
    const auto cell = std::make_shared<SmallHotelCell>();
    hotel->cityName = "Lisbon";
    cell->setHotel(hotel);
    cell->setHotelSelected(isSelected);
    sheet.add(cell, cell->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height());
}

void showNarrowResultRows(CatalogueSheet &sheet)
{
    sheet.card("Plain, selected and sold out");
    addRow(sheet, grandHotel(), false);
    addRow(sheet, grandHotel(), true);
    const auto soldOut = grandHotel();
    soldOut->soldout = true;
    soldOut->lastReservationText = "Last reserved 2 hours ago";
    addRow(sheet, soldOut, false);

    sheet.card("Lowest viewed price");
    sheet.add(std::make_shared<LowestViewedPriceView>("Lisbon"));
}
