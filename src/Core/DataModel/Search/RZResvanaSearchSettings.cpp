#include "Core/DataModel/Search/RZResvanaSearchSettings.h"

#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool isResvanaAfterMidnightAvailable()
{
    // Only users active at that hour are exposed to the experiment.
    return isTimeBetween(Calendar::now(), 0, 2) && trackVariant("book_after_midnight_for_the_same_night_iphone") != 0;
}

QDate earliestCheckin()
{
    return Calendar::today().addDays(isResvanaAfterMidnightAvailable() ? -1 : 0);
}

QDate possibleCheckin(QDate earlier)
{
    return earlier < earliestCheckin() ? Calendar::today() : earlier;
}
