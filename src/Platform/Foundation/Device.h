#pragma once

// Which of the two kinds of device the application runs on. Decided at start; phones are the default.
class Device
{
public:
    static bool isTablet();
    static void setTablet(bool isTablet);
    // Whether pictures need twice as many pixels as they have points, as nearly everywhere.
    static bool isRetina();
    static void setRetina(bool isRetina);
    // The user's wish to see nothing through anything else.
    static bool reducesTransparency();
    static void setReducesTransparency(bool reduces);
};
