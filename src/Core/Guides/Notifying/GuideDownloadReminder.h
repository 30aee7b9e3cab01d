#pragma once

#include "Platform/Foundation/Subscription.h"

// Reminds the user to return to the application while guides are being downloaded and the system is about to stop it.
// Main thread only.
class GuideDownloadReminder
{
public:
    void didEnterBackground();
    void willEnterForeground();

private:
    void checkRemainingTime();
    void showReminder();

    Subscription timer_;
    bool isWaitingForReturn_ = false; // from the reminder
};
