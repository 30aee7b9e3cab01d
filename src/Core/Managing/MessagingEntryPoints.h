#pragma once

#include "Platform/Foundation/PluggedIn.h"

class RZCompletedResvana;

// Decides whether a reservation offers its message thread in place of the one-way request forms.
class MessagingEntryPoints
{
public:
    virtual ~MessagingEntryPoints() = default;
    virtual bool shouldShowEntryPointForResvana(const RZCompletedResvana &) const { return false; }
    virtual int numberOfUnreadMessages(const RZCompletedResvana &) const { return 0; }
};

inline bool shouldShowMessagingEntryPoint(const RZCompletedResvana &resvana)
{
    return PluggedIn<MessagingEntryPoints>::get().shouldShowEntryPointForResvana(resvana);
}

inline bool hasUnreadMessages(const RZCompletedResvana &resvana)
{
    return shouldShowMessagingEntryPoint(resvana)
        && PluggedIn<MessagingEntryPoints>::get().numberOfUnreadMessages(resvana) > 0;
}
