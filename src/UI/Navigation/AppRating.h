#pragma once

#include "Platform/Foundation/PluggedIn.h"

// The prompt that asks for a rating in the application store.
class AppRating
{
public:
    virtual ~AppRating() = default;
    static AppRating &shared() { return PluggedIn<AppRating>::get(); }

    // Whether there is a store page to open.
    virtual bool isAvailable() const { return false; }
    virtual void showRatingPromptIfNeeded() {}
    // Opens the store's page without asking.
    virtual void forceRating() {}
    // For users who needed help: this is no time to ask them.
    virtual void muteRating() {}
};
