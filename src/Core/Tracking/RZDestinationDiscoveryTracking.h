#pragma once

// Which of the destination discovery features are on.
class RZDestinationDiscoveryTracking
{
public:
    // The settings offer a temperature scale if the explore screen is on.
    static bool shouldDisplayTemperatureSettings();

    // For developers: the features are on for users who aren't on the server's list, too. Kept across restarts.
    static bool overridesWhiteListUsers();
    static void setOverrideWhiteListUsers(bool overrides);
};
