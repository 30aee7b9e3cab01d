#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QDateTime>

#include <numeric>

namespace {

// The caller's country, as reported by the device.
QString countryOf(const ServerCall &call, const WorldAtlas &atlas)
{
    const double latitude = call.number("user_latitude");
    const double longitude = call.number("user_longitude");
    const bool isKnown = latitude != 0 || longitude != 0;
    return isKnown ? atlas.nearestCity(latitude, longitude)->countryCode : QStringLiteral("nl");
}

} // namespace

static QVariant getAppUpdate(const ServerCall &call, World &world)
{
    QVariantMap response{{"proceed", true},
                         {"status", ""},
                         {"country", countryOf(call, world.atlas())},
                         {"server_time", double(QDateTime::currentSecsSinceEpoch())},
                         {"last_copy_update", 0},
                         {"mute_skrells", QVariantList()}};
    if (call.flag("include_usp_figures")) {
        const auto cities = world.atlas().cities();
        const int properties = std::transform_reduce(cities.begin(), cities.end(), 0, std::plus(),
                                                     [](const AtlasPlace &city) { return city.properties; });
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
