#pragma once

// Whether the device is a phone (the default) or a tablet. Set at startup.
class Device
{
public:
    static bool isTablet();
    static void setTablet(bool isTablet);
    // Whether the screen has more pixels than points.
    static bool isRetina();
    static void setRetina(bool isRetina);
    // The "reduce transparency" accessibility setting.
    static bool reducesTransparency();
    static void setReducesTransparency(bool reduces);
};
