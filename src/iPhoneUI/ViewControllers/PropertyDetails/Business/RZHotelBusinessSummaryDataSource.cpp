/*
 * Builds the sections of the business summary in the constructor: reinforcement, reviews,
 * amenities and fine print, in that order. A section with nothing to show is left out.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessSummaryDataSource.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRows.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessReviewsDataSource.h"

RZHotelBusinessSummaryDataSource::RZHotelBusinessSummaryDataSource(const std::shared_ptr<Hotel> &hotel)
{
    addSection(translatedStringForTag("ios_great_hotel"), reinforcementRows(*hotel));
    if (hasEnoughBusinessReviews(*hotel))
        addDataSource(std::make_shared<RZHotelBusinessReviewsDataSource>(hotel));
    addSection(translatedStringForTag("ios_business_traveller_amenities"), amenityRows(*hotel));
    if (!hotel->info.isEmpty())
        addSection(translatedStringForTag("ios_fineprint"), finePrintRows(*hotel));
}

void RZHotelBusinessSummaryDataSource::addSection(const QString &title, std::vector<BusinessSummaryRow> rows)
{
    // Skipping empty rows avoids a title with nothing below it, but it also moves the later
    // sections up. Without reinforcement rows, a property with enough business reviews has its
    // reviews in section 0 instead of 1, so a fixed index can't stand for a kind of section.
    if (!rows.empty())
        addDataSource(std::make_shared<BusinessSectionDataSource>(title, std::move(rows)));
}

RZBusinessSummaryRowType RZHotelBusinessSummaryDataSource::cellTypeForRowAtIndexPath(const IndexPath &path)
{
    return static_cast<BusinessSectionDataSource &>(*dataSourceForSectionAtIndex(path.section))
        .cellTypeForRow(path.row);
}
