/*
 * Starts with the review rows that the hotel can fill at once, and rebuilds the whole list when
 * the hotel's score breakdown reports that it has loaded.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessReviewsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRows.h"

// The subscription is limited to the breakdown of this hotel. Its callback shares ownership of the
// hotel, which therefore lives at least as long as the callback.
RZHotelBusinessReviewsDataSource::RZHotelBusinessReviewsDataSource(const std::shared_ptr<Hotel> &hotel)
    : BusinessSectionDataSource(translatedStringForTag("ios_hotel_reviews_and_rating"), businessReviewRows(*hotel)),
      breakdownLoads_(
          NotificationCenter::observe(ReviewScoreLoadedNotification, ReviewScoreBreakdown::ofHotel(*hotel).get(),
                                      [this, hotel](const Notification &) { setRows(businessReviewRows(*hotel)); }))
{
}
