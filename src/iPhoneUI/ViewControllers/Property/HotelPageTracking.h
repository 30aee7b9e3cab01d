#pragma once

#include "Platform/Foundation/Error.h"

class Hotel;

// How many of the current results each search found, by its tag.
QVariantMap searchTagsStats();

void trackHotelPageOpened(const Hotel &hotel, int listType);
void trackHotelPageLoaded();
void trackHotelPageWillAppear();
void trackExitFromHotelPage();
void trackHotelLoadingFailure(const Error &error);
