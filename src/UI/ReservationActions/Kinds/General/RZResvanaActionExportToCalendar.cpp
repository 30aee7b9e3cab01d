/*
 * Saves the reservation to the calendar through SaveResvanaController, without opening a route
 * itself.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionExportToCalendar.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Device.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"

RZResvanaActionExportToCalendar::RZResvanaActionExportToCalendar(std::shared_ptr<RZCompletedResvana> resvana,
                                                                 Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    // Tablets have their own wording, chosen once at construction.
    title = Device::isTablet() ? translatedStringForTag("add_to_cal_ipad") : translatedStringForTag("add_to_cal");
}

void RZResvanaActionExportToCalendar::handle()
{
    // Recorded at the tap, whatever comes of it; the second event waits in the callback passed
    // below.
    trackEventWithName("Export to calendar");
    SaveResvanaController::saveResvanaToCalendar(
        *resvana(), [] { GoogleAnalyticsHelper::trackEvent("Save to calendar", "Resvanas List"); });
}
