#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// Fills a property from the legacy methods' responses. A response of the wrong type is ignored, and invalid entries are
// skipped. Main thread only once the property is displayed.

// Dispatches on the server method's name; unknown methods are ignored.
void fillHotel(Hotel &hotel, const QVariant &response, const QString &method);

void fillHotelFrom_HotelCall_getBlockAvailability(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotelDescriptionTranslations(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getPolicies(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getCreditcards(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotelFacilities(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotels(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getReviews(Hotel &hotel, const QVariant &response, bool sort = false);
// The response is a table of columns. The mobile API nests it under the command name.
void fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getXYHotelDescriptionPhotos(Hotel &hotel, const QVariant &response);

// The number of users viewing a property; -1 if the response has none.
int countVisitorsForHotel(const QVariant &response);

// Adds the user's language to a property's web page URL.
QString pageInUserLanguage(QString address);
