#pragma once

#include "Platform/Foundation/PluggedIn.h"

#include <QString>

class Hotel;

// The partner's loyalty programme that the user has joined. Main thread only.
class PartnerBonus
{
public:
    virtual ~PartnerBonus() = default;

    // What a stay at the property earns; empty without a programme.
    virtual QString bonusString(const Hotel &) const { return {}; }

    static void plugIn(std::shared_ptr<const PartnerBonus> bonus)
    {
        PluggedIn<const PartnerBonus>::set(std::move(bonus));
    }
    static const PartnerBonus &current() { return PluggedIn<const PartnerBonus>::get(); }
};
