#pragma once

#include "Core/Support/CountryCode.h"
#include "Platform/Foundation/Object.h"

// Avoids roaming charges: while active, images are downloaded only on tap. Main thread only.
class RoamingProtection : public Object
{
public:
    // The values are persisted.
    enum class Status { AlwaysOn, Automatic, Off };

    static const std::shared_ptr<RoamingProtection> &shared();

    Status modestModeStatus() const { return status_; }
    void setModestModeStatus(Status status);
    // Whether protection is active. Observable.
    bool modestMode() const;

    // The device is roaming when its IP country differs from its SIM country.
    bool detectedModestMode() const { return isRoaming_; }
    void detect(const CountryCode &addressCountry, const CountryCode &simCountry);

    const Fields &fields() const override;

private:
    RoamingProtection();

    Status status_;
    bool isRoaming_ = false;
};
