#pragma once

// What is stored about the rating prompt.
class AppRatingDataSource
{
public:
    // The prompt is due.
    static bool shouldShowFlag();
    static void setShowFlag(bool shouldShow);
    // Returns the new count.
    static int incrementSessionCount();

    static bool isRatedForCurrentVersion();
    static void setRatedForCurrentVersion();

    // "Don't ask again" holds for half a year.
    static bool shouldShowBasedOnLongTermDismissal();
    static void setDoNotShowLongTermTimestamp();

    // A crash that hasn't been reported to the server yet.
    static bool appDidCrash();
};
