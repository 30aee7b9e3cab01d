/*
 * Answers the calls that list guides, tell which of them an account has unlocked, and deliver
 * their contents and restaurants. Guides are looked up in the world by city id, and GuideFacts
 * adds the languages each is written in. The unlocked ones are found by going from the account to
 * its reservations, their properties and the guide city nearby. An unknown city gives a NotFound
 * fault in the calls that ask for one guide.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Guides/GuideRecord.h"
#include "servers/Methods/Guides/SpoiledFiles.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"

namespace {

// Typical sizes; the files are made when they are first requested.
constexpr int typicalMapSize = 5'100'000, typicalGuideSize = 4'700'000;

// Largest city first, by name, as travellers look for it.
QVariant getExplorerGuides(const ServerCall &call, World &world)
{
    QVariantList guides;
    // The order is that of cityIds(), as nothing is sorted here. Each id in it must have a guide
    // with at least one city photo, since neither is checked.
    for (const qint64 id : WorldGuide::cityIds()) {
        const WorldGuide &guide = *world.guide(id);
        const QString photo = QStringLiteral("images/guide/%1/%2.jpg").arg("640x320").arg(guide.cityPhotoIds().first());
        guides += QVariantMap{{"ufi", id},
                              {"city_name", world.atlas().name(guide.city(), call.language())},
                              {"city_name_en", guide.city().name},
                              {"ufi_latitude", guide.city().latitude},
                              {"ufi_longitude", guide.city().longitude},
                              {"map_size", typicalMapSize},
                              {"guide_size", typicalGuideSize},
                              {"city_photo", QVariantMap{{"img_640x320", QVariantList{QVariantMap{{"uri", photo}}}}}},
                              {"languages", GuideFacts::of(guide).writtenLanguages}};
    }
    return guides;
}
SERVER_METHOD("mobile.getExplorerGuides", getExplorerGuides);

// The guides that the account's reservations unlock.
QVariant getMyAvailableGuides(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList guides;
    // One entry for each reservation, so two stays in the same city list its guide twice.
    for (const StoredRecord &reservation : Reservations(world).ofAccount(account->id)) {
        const WorldProperty *property = propertyOf(reservation, world);
        // A reservation without a held room, such as one with nothing left in it, unlocks no
        // guide.
        if (!property || !hasHeldRoom(reservation))
            continue;
        const AtlasPlace &city = property->city->place();
        const qint64 guideCity = guideCityFor(city, world.atlas());
        // 0 means that no guide is near enough. A guide of another city is listed only if the call
        // sets show_suburbs; guide_ufi is then the larger city and hotel_ufi the suburb.
        if (guideCity == 0 || (guideCity != city.id && !call.flag("show_suburbs")))
            continue;
        const QDate checkin = reservation.values["checkin"].toDate();
        guides += QVariantMap{{"guide_ufi", guideCity},
                              {"hotel_ufi", city.id},
                              {"hotel_city", world.atlas().name(city, call.language())},
                              {"hotel_name", property->name()},
                              {"hotel_latitude", property->latitude},
                              {"hotel_longitude", property->longitude},
                              {"hotel_main_photo_url", photoURL(WorldPhoto::of(*property).front().id, "max500", call)},
                              {"resvana_number", reservation.key},
                              {"checkin", checkin.toString(Qt::ISODate)},
                              {"checkout", checkoutOf(reservation).toString(Qt::ISODate)},
                              {"languages", GuideFacts::of(*world.guide(guideCity)).writtenLanguages}};
    }
    return guides;
}
SERVER_METHOD("mobile.getMyAvailableGuides", getMyAvailableGuides);

QVariant getTravelGuideContent(const ServerCall &call, World &world)
{
    const WorldGuide *guide = world.guide(call.integer("ufi"));
    if (!guide)
        return serverFault(ServerFaultCode::NotFound, call, "this city has no guide");
    // A language in the call itself goes before the general one of the call.
    const QString asked = call.has("language") ? call.text("language") : call.language();
    const QStringList &written = GuideFacts::of(*guide).writtenLanguages;
    // Falls back to the first written language: asked for nl with en and de written, the guide
    // comes in en. The list must not be empty.
    const QString language = written.contains(asked) ? asked : written.first();
    QVariantMap record = guideRecord(*guide, language, call, world.atlas());
    // Done last, on the finished record, so that files set as unlisted don't appear in the reply.
    omitUnlistedFiles(record, world);
    return record;
}
SERVER_METHOD("mobile.getTravelGuideContent", getTravelGuideContent);

// The same content under a second method name, with the same fallback and fault.
QVariant explorerGetUFIContent(const ServerCall &call, World &world)
{
    return getTravelGuideContent(call, world);
}
SERVER_METHOD("explorer_get_ufi_content", explorerGetUFIContent);

QVariant getExplorerFoursquareRestaurants(const ServerCall &call, World &world)
{
    // The ufi comes as a list here and only its first number counts. An empty list gives 0.
    const WorldGuide *guide = world.guide(call.integers("ufi").value(0));
    return guide ? foursquareRecords(*guide, call)
                 : serverFault(ServerFaultCode::NotFound, call, "this city has no guide");
}
SERVER_METHOD("mobile.getExplorerFoursquareRestaurants", getExplorerFoursquareRestaurants);

} // namespace
