/*
 * Answers the application's start-up call with its version status, country, server time and, on
 * request, the state of the session and some figures. StartUpOverrides is kept in the world and
 * links the calls: the three control methods write it, and later start-up calls read it. A value
 * stays in force until its control method is called again. Empty members mean that the normal
 * answer applies.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <numeric>

namespace {

// Kept as one object per world through world.state(), so the members last beyond a single call.
struct StartUpOverrides
{
    QString country;
    QVariantMap accountNotice;
    QVariantMap appUpdate;
};

// An unknown session is reported before any notice, so a notice reaches signed-in users only.
QVariantMap tokenValidation(const ServerCall &call, World &world)
{
    constexpr int valid = 1, invalid = 2, notice = 3;
    if (!accountOf(call, world)) {
        return {{"status", invalid},
                {"title", phrase("session_ended_title", call.language())},
                {"message", phrase("session_ended_message", call.language())}};
    }
    QVariantMap validation = world.state<StartUpOverrides>().accountNotice;
    // The status is chosen while the map still holds only the notice. An empty map means that
    // there is none, so the session is simply valid.
    validation.insert("status", validation.isEmpty() ? valid : notice);
    return validation;
}

// The caller's country, as reported by the device.
QString countryOf(const ServerCall &call, const WorldAtlas &atlas)
{
    const double latitude = call.number("user_latitude");
    const double longitude = call.number("user_longitude");
    // Both coordinates at 0 count as no location and give "nl". One of them may be 0, as on the
    // equator, and the nearest city still decides.
    const bool isKnown = latitude != 0 || longitude != 0;
    return isKnown ? atlas.nearestCity(latitude, longitude)->countryCode : QStringLiteral("nl");
}

} // namespace

static QVariant getAppUpdate(const ServerCall &call, World &world)
{
    QVariantMap response{{"proceed", true},
                         {"status", ""},
                         {"country", countryOf(call, world.atlas())},
                         {"server_time", double(Calendar::now().toSecsSinceEpoch())},
                         {"last_copy_update", 0},
                         {"mute_skrells", QVariantList()}};
    // An override replaces the country derived from the location above.
    if (const QString &country = world.state<StartUpOverrides>().country; !country.isEmpty())
        response.insert("country", country);
    // Inserted after the defaults, because equal keys are overwritten: a stored "status" and
    // "proceed" replace those above. An empty map changes nothing.
    response.insert(world.state<StartUpOverrides>().appUpdate);
    if (call.has("auth_token"))
        response.insert("auth_token_validation", tokenValidation(call, world));
    if (call.flag("include_usp_figures")) {
        const auto cities = world.atlas().cities();
        // Adds up the properties of all cities, starting from 0.
        const int properties = std::transform_reduce(cities.begin(), cities.end(), 0, std::plus(),
                                                     [](const AtlasPlace &city) { return city.properties; });
        // The last two figures are derived from the number of properties: 50 properties give 6000
        // reviews and 150 room nights.
        response.insert("usp_figures",
                        QVariantMap{{"usp_country_count", int(world.atlas().countries().size())},
                                    {"usp_dest_count", int(cities.size())},
                                    {"usp_hotel_count", properties},
                                    {"usp_review_count", properties * 120},
                                    {"usp_room_nights", properties * 3}});
    }
    return response;
}
SERVER_METHOD("resvanas.getAppUpdate", getAppUpdate);

// {"country": "cn"}; without a country it is derived from the device's location again.
static QVariant setCountry(const ServerCall &call, World &world)
{
    world.state<StartUpOverrides>().country = call.text("country");
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("setCountry", setCountry);

// {"title": ..., "message": ...} is shown to signed-in users at start-up; without a message the notice is withdrawn.
static QVariant setAccountNotice(const ServerCall &call, World &world)
{
    // The message alone decides: a title without one also withdraws the notice.
    world.state<StartUpOverrides>().accountNotice = call.has("message")
        ? QVariantMap{{"title", call.text("title")}, {"message", call.text("message")}}
        : QVariantMap();
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("setAccountNotice", setAccountNotice);

// {"status": "upgrade", "message": ..., "proceed": false} withdraws the application's version; without arguments it is
// accepted again. The other statuses are "obsolete" and "fallback".
static QVariant setAppUpdate(const ServerCall &call, World &world)
{
    QVariantMap &update = world.state<StartUpOverrides>().appUpdate;
    // Cleared first, so that a call without a status leaves no override behind.
    update.clear();
    if (call.has("status"))
        update = {
            {"status", call.text("status")}, {"message", call.text("message")}, {"proceed", call.flag("proceed")}};
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("setAppUpdate", setAppUpdate);
