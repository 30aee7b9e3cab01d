#pragma once

#include "Platform/Foundation/Object.h"

// What the user has chosen for the whole application, and what follows from it. Each key can be observed.
class RZSettings : public Object
{
public:
    static std::shared_ptr<const RZSettings> shared();

    // The application's language decides, not the machine's.
    bool isRTL() const;

    const Fields &fields() const override;

private:
    RZSettings();

    Subscription languageChanges_;
};
