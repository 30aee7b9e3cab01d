/*
 * Turns experiment variants into the answers that the screens ask for. Each answer comes from a
 * trackVariant call, which also records the exposure, so ask only where the answer changes what
 * the user sees. With a tag that ends in _iphone or _ipad, the other device type gets variant 0.
 */
#pragma once

#include "Core/Tracking/RZFlatExperimentsController.h"

// The experiments of the sign-in, profile and import screens.
struct RZOndrevoTracking
{
    static bool inspirationalLoginScreenBackToBaseForIPAD()
    {
        return trackVariant("ios_ondrevo_login_screen_back_to_previous_base_ipad") != 0;
    }
    // True on phones, where the _ipad tag yields 0. On a tablet, variant 0 keeps the screen and a
    // nonzero one turns it off.
    static bool inspirationalLoginScreenExperimentEnabled() { return !inspirationalLoginScreenBackToBaseForIPAD(); }
    static bool isHPPersonalizedRankMatchingOn()
    {
        // Only variant 1 turns this on; a variant 2 would read as off, unlike in the checks
        // against 0.
        return trackVariant("hp_personalized_rank_matching_cell_iphone") == 1;
    }
    static bool profileEstimatedBudgetRangeExperimentEnabled()
    {
        return trackVariant("ios_profile_estimated_budget_range_iphone") != 0;
    }
    // 0 to 2.
    static int profileMatchForYouProminenceExperimentVariant()
    {
        return trackVariant("ios_profile_match_for_you_prominence_iphone");
    }
    static bool improvedProfilePreferencesExperimentEnabled()
    {
        return trackVariant("ios_improved_profile_preferences_iphone") != 0;
    }
    static bool enableProfilePictureUpdateExperimentEnabled()
    {
        return trackVariant("ios_enable_profile_picture_update_iphone") != 0;
    }
    static bool improvedResvanaImportScreenExperimentEnabled()
    {
        return trackVariant("ios_improved_resvana_import_screen") != 0;
    }
};
