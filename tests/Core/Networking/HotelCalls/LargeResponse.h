/*
 * Supplies a big availability response as JSON text, made by the servers' own code without a
 * network, and turns such text into a hotel list.
 */
#pragma once

#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <QJsonDocument>

// A search response with 500 properties.
inline const QByteArray &largeResponse()
{
    // Built on the first call and then kept until the program ends, so the returned reference
    // stays valid and later calls cost nothing. The dates depend on the current day, so the text
    // can differ between runs.
    static const QByteArray text = [] {
        World world(1);
        const AtlasPlace &london = *world.atlas().matching("london", 1).at(0);
        const QVariantMap arguments{{"city_ids", london.id},
                                    {"rows", 500},
                                    {"arrival_date", Calendar::today().addDays(20).toString(Qt::ISODate)},
                                    {"departure_date", Calendar::today().addDays(23).toString(Qt::ISODate)},
                                    {"show_reinforcement_text", 1},
                                    {"include_rack_rate_savings", 1},
                                    {"add_rh_info", 1}};
        const ServerCall call("resvanas.getHotelAvailabilityMobile", arguments, "https://servers.test");
        return QJsonDocument::fromVariant(callServerMethod(call, world)).toJson(QJsonDocument::Compact);
    }();
    return text;
}

inline HotelList hotelsIn(const QByteArray &text)
{
    // Parses the text anew each time. Text that is not valid JSON gives an empty map, and so an
    // empty result list.
    const QVariantMap response = QJsonDocument::fromJson(text).toVariant().toMap();
    return hotelsFrom_HotelListCall(response["result"].toList(), {.serverCopy = response["copyright"].toList()});
}
