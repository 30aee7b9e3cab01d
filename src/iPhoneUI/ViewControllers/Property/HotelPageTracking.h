#pragma once

#include "Platform/Foundation/Error.h"

class Hotel;

void trackHotelPageOpened(const Hotel &hotel, int listType);
void trackHotelPageLoaded();
void trackHotelPageWillAppear();
void trackExitFromHotelPage();
void trackHotelLoadingFailure(const Error &error);
