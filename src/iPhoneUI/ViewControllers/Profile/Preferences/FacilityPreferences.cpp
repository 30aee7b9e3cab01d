/*
 * Switches a preferred facility on or off in the edited profile, then records a goal and an event.
 */
#include "iPhoneUI/ViewControllers/Profile/Preferences/FacilityPreferences.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void toggleFacility(RZUserProfileData &user, qint64 facility)
{
    // The server has two facilities for internet, of which only the first is offered.
    constexpr qint64 internet = 47, otherInternet = 96;
    // Read before the change, as the same value drives both the update and the name of the event.
    const bool isPreferred = !user.edited()->facilityIsPreferred(facility);
    user.setFacility(facility, isPreferred);
    // The second facility copies the new state instead of being toggled itself, so the two can't
    // drift apart: if 47 becomes preferred, 96 does too, whatever it was before.
    if (facility == internet)
        user.setFacility(otherInternet, isPreferred);
    trackPreferenceGoal(1);
    GoogleAnalyticsHelper::trackEvent(isPreferred ? "Facility Selected" : "Facility Deselected", "Profile Screen",
                                      QString::number(facility));
}

void trackPreferenceGoal(int goal)
{
    trackCustomGoal(goal, "ios_ondrevo_increase_options_for_personalization_iphone");
}
