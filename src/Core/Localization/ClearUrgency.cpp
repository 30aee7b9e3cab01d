/*
 * Decides whether neutral texts replace urgent ones. Two independent flags feed the answer: one
 * follows the country of the user's IP address, the other the places being looked at, and either
 * is enough. The flags are atomic because any thread may read them while the main thread sets
 * them.
 */
#include "Core/Localization/ClearUrgency.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <atomic>

static std::atomic<bool> &isWantedAtHome()
{
    return singleton([] { return std::atomic(false); });
}

static std::atomic<bool> &isWantedAtDestination()
{
    return singleton([] { return std::atomic(false); });
}

bool isClearUrgencyWanted()
{
    return isWantedAtHome() || isWantedAtDestination();
}

void setupClearUrgencySettings()
{
    NotificationCenter::observe(kUserCountryUpdatedNotification, [](const Notification &notification) {
        setupClearUrgencySettingForIPCountry(CountryCode(notification.info.value("country_code").toString()));
    }).release();
    // The notification only reports later changes, so the country known now is applied here.
    setupClearUrgencySettingForIPCountry(ApplicationServices::shared().ipCountryCode());
}

void setupClearUrgencySettingForIPCountry(const CountryCode &country)
{
    // At home only "fr" counts; the longer list in wantsNoUrgency() is for destinations.
    isWantedAtHome() = country.code() == "fr";
}

static bool wantsNoUrgency(const CountryCode &country)
{
    static const QStringList countries{"fr", "se", "it", "ch", "de", "gb", "ie", "gr", "dk", "nl", "pl"};
    return countries.contains(country.code());
}

// Compares the places with those of the previous call, and an identical call leaves the flag
// alone. A changed place that is now empty passes the decision on: if the property is cleared
// while the destination becomes "it", "it" decides. If no changed place has a code, the flag is
// cleared.
void setupClearUrgencySettingForDestinationLocation(const CountryCode &destination, const CountryCode &searchLocation,
                                                    const CountryCode &hotelLocation)
{
    auto &last = singleton([] { return std::array<CountryCode, 3>(); });
    const CountryCode places[] = {hotelLocation, destination, searchLocation};
    bool hasChanged = false;
    CountryCode deciding;
    for (int place = 0; place < 3; ++place) {
        if (places[place] == last[place])
            continue;
        hasChanged = true;
        last[place] = places[place];
        if (!deciding)
            deciding = places[place];
    }
    if (hasChanged)
        isWantedAtDestination() = wantsNoUrgency(deciding);
}
