#pragma once

// Which of the destination discovery features are on.
class RZDestinationDiscoveryTracking
{
public:
    // The explore screen finds places among the themes.
    static bool hasExploreSearch();
    // A place opens its own page, and otherwise the search for its properties.
    static bool hasCityPages();
    // The steps from a place to its properties. The landing page is the third.
    static void trackCityPageOpened();
    static void trackCityPageLeftForProperties();

    // The settings offer a temperature scale if the explore screen is on.
    static bool shouldDisplayTemperatureSettings();

    // For developers: the features are on for users who aren't on the server's list, too. Kept across restarts.
    static bool overridesWhiteListUsers();
    static void setOverrideWhiteListUsers(bool overrides);
};
