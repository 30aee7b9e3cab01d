#pragma once

#include "Platform/Biometrics/FingerprintReader.h"

#include <QDBusConnection>

// Uses the default device of the service fprintd. Without that service, every completion receives false.
class FprintdReader : public FingerprintReader
{
public:
    explicit FprintdReader(const QDBusConnection &bus) : bus_(bus) {}

    Subscription checkAvailability(Completion completion) override;
    Subscription verify(Completion completion) override;

private:
    const QDBusConnection bus_;
};
