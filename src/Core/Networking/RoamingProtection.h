#pragma once

#include "Core/Support/CountryCode.h"
#include "Platform/Foundation/Object.h"

// Abroad data can be dear. While the protection holds, pictures come only when the traveller taps for them. Main
// thread.
class RoamingProtection : public Object
{
public:
    // As they are stored.
    enum class Status { AlwaysOn, Automatic, Off };

    static const std::shared_ptr<RoamingProtection> &shared();

    Status modestModeStatus() const { return status_; }
    void setModestModeStatus(Status status);
    // Whether it holds now; can be observed.
    bool modestMode() const;

    // The device is abroad when its network address belongs to another country than its SIM card.
    bool detectedModestMode() const { return isRoaming_; }
    void detect(const CountryCode &addressCountry, const CountryCode &simCountry);

    const Fields &fields() const override;

private:
    RoamingProtection();

    Status status_;
    bool isRoaming_ = false;
};
