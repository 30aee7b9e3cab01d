/*
 * Combines the user's stored choice with a roaming flag worked out from two country codes. The
 * choice is read from key-value storage in the constructor and written back when it changes, while
 * the roaming flag lives in memory only and starts as false.
 */
#include "Core/Networking/RoamingProtection.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Singletons.h"

static const QString statusKey = QStringLiteral("modestModeStatus");

const std::shared_ptr<RoamingProtection> &RoamingProtection::shared()
{
    return singleton([] { return std::shared_ptr<RoamingProtection>(new RoamingProtection); });
}

static RoamingProtection::Status storedStatus()
{
    using enum RoamingProtection::Status;
    // toInt() turns a missing value into 0, which is AlwaysOn, so isValid() is needed to make a
    // missing entry fall back to Automatic. A stored 7 lies above Off (2) and gives Automatic too.
    const QVariant kept = KeyValueStorage::defaultStorage().objectForKey(statusKey, KeyValueStorageModestModeDomain);
    const int status = kept.toInt();
    return kept.isValid() && status >= int(AlwaysOn) && status <= int(Off) ? RoamingProtection::Status(status)
                                                                           : Automatic;
}

RoamingProtection::RoamingProtection() : status_(storedStatus()) {}

const Fields &RoamingProtection::fields() const
{
    static const Fields table = Object::fields().with({
        property("modestModeStatus", &RoamingProtection::modestModeStatus, &RoamingProtection::setModestModeStatus),
        derived("detectedModestMode", &RoamingProtection::detectedModestMode),
        derived("modestMode", &RoamingProtection::modestMode, {"modestModeStatus", "detectedModestMode"}),
    });
    return table;
}

void RoamingProtection::setModestModeStatus(Status status)
{
    // If change() reports false, storage isn't touched.
    if (!change("modestModeStatus", status_, status))
        return;
    KeyValueStorage::defaultStorage().storeObject(int(status), statusKey, KeyValueStorageModestModeDomain);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

bool RoamingProtection::modestMode() const
{
    return status_ == Status::AlwaysOn || (status_ == Status::Automatic && isRoaming_);
}

void RoamingProtection::detect(const CountryCode &addressCountry, const CountryCode &simCountry)
{
    // Both countries must be known and differ. If either is missing, the flag becomes false, so
    // Automatic leaves protection off.
    change("detectedModestMode", isRoaming_, addressCountry && simCountry && addressCountry != simCountry);
}
