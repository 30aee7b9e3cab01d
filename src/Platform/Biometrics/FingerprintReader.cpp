/*
 * Holds the process's shared reader in a slot that starts out null; shared() fills it with an
 * fprintd reader on the system bus whenever it finds it null.
 */
#include "Platform/Biometrics/FingerprintReader.h"

#include "Platform/Biometrics/FprintdReader.h"
#include "Platform/Foundation/Singletons.h"

static std::shared_ptr<FingerprintReader> &sharedReader()
{
    return singleton([] { return std::shared_ptr<FingerprintReader>(); });
}

FingerprintReader &FingerprintReader::shared()
{
    if (!sharedReader())
        setShared(std::make_shared<FprintdReader>(QDBusConnection::systemBus()));
    return *sharedReader();
}

void FingerprintReader::setShared(std::shared_ptr<FingerprintReader> reader)
{
    sharedReader() = std::move(reader);
}
