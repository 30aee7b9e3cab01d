/*
 * Puts a sample of the business facilities cell on a catalogue sheet, as the one row of a static
 * table, so it can be looked at without a property.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Catalogue/Pages.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/BusinessTravel/RZBusinessFacilitiesCell.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"

void showBusinessTravelRows(CatalogueSheet &sheet)
{
    const auto teaser = std::make_shared<RZBusinessFacilitiesCell>();
    teaser->facilitiesTitleLabel().setText(translatedStringForTag("ios_bb_hp_facilities_header"));
    // Fixed sample text, unlike the title, which follows the translations.
    teaser->facilitiesSubtitleLabel().setText("WiFi, parking");
    sheet.card("Amenities teaser");
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{teaser}));
}
