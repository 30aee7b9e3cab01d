#pragma once

// Whether the server may add items of its own to a reservation's confirmation.
struct RZInjectServerContentExp
{
    static bool isContentInjectionEnabled();
    // The subset that adds lines about the property's location.
    static bool isLocationInjectionEnabled();
};
