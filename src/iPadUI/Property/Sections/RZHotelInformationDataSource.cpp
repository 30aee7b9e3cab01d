/*
 * Requests one property's descriptions and writes them into the hotel, from which other sections
 * read them.
 */
#include "iPadUI/Property/Sections/RZHotelInformationDataSource.h"

#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/PropertyPage/HotelPageTexts.h"

void RZHotelInformationDataSource::loadContent()
{
    loadContentWithRequest(descriptionsRequest({hotel()->hotel_id}), [](Hotel &hotel, const QVariant &content) {
        fillHotelFrom_HotelCall_getHotelDescriptionTranslations(hotel, content);
        // This has to follow the fill, which could otherwise put the short description back among
        // the others.
        hotel.descriptions.erase(shortDescriptionType); // shown as the property's `info`
    });
}
