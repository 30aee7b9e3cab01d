#pragma once

// Why a search is started. The values are used in tracking.
enum class SearchReason {
    TestHotel = 1,
    SearchPressed = 2,
    ResultsRefreshed = 3,
    DestinationChosen = 4,
    PositionFound = 5,
    SearchAdjusted = 6,
    SearchResumed = 7,
    DatesPicked = 8,
    NightsChanged = 9,
    GuestsChanged = 10,
    TravelPurposeChanged = 11,
};
