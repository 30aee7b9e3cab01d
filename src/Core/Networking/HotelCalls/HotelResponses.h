#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// Fills a property from what the older methods answer about it. An answer of another kind fills nothing, and an entry
// that can't be used is left out. Main thread, once the property is shown.

// By the server's method that gave the answer; what no method here answers is left alone.
void fillHotel(Hotel &hotel, const QVariant &response, const QString &method);

void fillHotelFrom_HotelCall_getBlockAvailability(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotelDescriptionTranslations(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getPolicies(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getCreditcards(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotelFacilities(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getHotels(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getReviews(Hotel &hotel, const QVariant &response, bool sort = false);
// The answer comes in columns. The mobile API puts it under the name of its command.
void fillHotelFrom_XMLhotelCall_getHotelDescriptionPhotos(Hotel &hotel, const QVariant &response);
void fillHotelFrom_HotelCall_getXYHotelDescriptionPhotos(Hotel &hotel, const QVariant &response);

// How many people look at a property now; -1 when the answer doesn't say.
int countVisitorsForHotel(const QVariant &response);

// The web page of a property in the user's language, from the address of the one that has none.
QString pageInUserLanguage(QString address);
