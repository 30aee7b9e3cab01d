/*
 * Answers the request for the destination screen of a reservation. The call's bn and pincode lead
 * to the reservation and from there to its property, and a short-lived Surroundings object then
 * works out the facts, sights and photos around that property. Each part is added only if its flag
 * is set in the call. The facts need no guide, while the cards and galleries come from the guide
 * of the property's city and are empty if it has none.
 */
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"

namespace {

// What the destination screen of a reservation shows about the surroundings of its property.
class Surroundings
{
public:
    // The guide is looked up through property_, so property_ has to stay declared before guide_.
    // Only references are kept, so the property, the call and the world must outlive this object.
    Surroundings(const WorldProperty &property, const ServerCall &call, World &world)
        : property_(property), call_(call), world_(world), guide_(world.guide(city().id))
    {
    }

    // {"text", "icon_unicode"}, with glyphs of the application's icon font.
    QVariantList facts() const
    {
        constexpr char16_t trainIcon = 0xb124, walkIcon = 0xb0ea;
        QVariantList facts;
        const auto add = [&](const QString &fact, char16_t icon) {
            facts += QVariantMap{{"text", fact}, {"icon_unicode", QString(QChar(icon))}};
        };
        // Without a station nearby this fact is left out; the one about the centre is still given.
        if (const std::optional<Landmark> station = stationNear(property_, world_)) {
            const QString name = stationName(*station, call_.language());
            // If no walking time is found, the straight distance takes its place, which may come
            // out in kilometres.
            const std::optional<int> minutes = minutesOnFoot(property_, station->coordinate, world_);
            add(minutes ? minutesAway(name, *minutes) : away(name, station->metresAway), trainIcon);
        }
        const QString cityName = world_.atlas().name(city(), call_.language());
        // The property gives kilometres but away() takes metres: 0.5 becomes 500, which is 6
        // minutes.
        add(away(text("centre", {{"city", cityName}}), property_.kilometresToCentre() * 1000), walkIcon);
        return facts;
    }

    // One card with the sights of the city's guide.
    QVariantList cards() const
    {
        if (!guide_)
            return {};
        constexpr size_t listed = 6;
        // 18 minutes of 84 metres each, so a sight up to and including 1512 metres away counts as
        // near.
        constexpr double near = 18 * metresAMinute;
        std::vector<const GuidePlace *> sights = guide_->places(GuidePlace::Landmark);
        // Sorting comes before the cut to six, so that the closest sights are the ones listed.
        // Equally distant ones keep the guide's order.
        std::ranges::stable_sort(sights, {}, [&](const GuidePlace *sight) { return metresTo(*sight); });
        QVariantList nearItems, farItems;
        for (size_t i = 0; i < std::min(sights.size(), listed); ++i)
            (metresTo(*sights[i]) <= near ? nearItems : farItems) += item(*sights[i]);
        QVariantList sections;
        // A heading without items is dropped: if all the listed sights are within 1512 metres,
        // only near_stay appears.
        for (const auto &[title, items] : {std::pair("near_stay", nearItems), {"further_away", farItems}}) {
            if (!items.isEmpty())
                sections += QVariantMap{{"title", text(title)}, {"items", items}};
        }
        const QVariantMap action{{"id", "guide_attractions"},
                                 {"args", QVariantMap{{"ufi", QString::number(city().id)}}}};
        return {QVariantMap{{"sections", sections},
                            {"button", QVariantMap{{"text", text("all_sights")}, {"action", action}}}}};
    }

    // Photos of the city above, and of its sights below.
    QVariantMap galleries() const
    {
        if (!guide_)
            return {{"header", QVariantList()}, {"footer", QVariantList()}};
        constexpr size_t sightsShown = 6;
        const auto url = [&](qint64 photo) { return call_.webURL(u'/' + guidePhotoPath(photo, true)); };
        QStringList header, footer;
        for (const qint64 photo : guide_->cityPhotoIds())
            header += url(photo);
        // Takes the first six in the guide's own order, unlike the cards, which go by distance. A
        // sight needs at least one photo here, as first() must not be called on an empty list.
        for (const GuidePlace *sight : guide_->places(GuidePlace::Landmark)) {
            if (size_t(footer.size()) < sightsShown)
                footer += url(sight->photoIds().first());
        }
        return {{"header", header}, {"footer", footer}};
    }

private:
    static constexpr double metresAMinute = 84; // on foot, as in the guides

    const AtlasPlace &city() const { return property_.city->place(); }
    CLLocationCoordinate2D position() const { return {property_.latitude, property_.longitude}; }
    double metresTo(const GuidePlace &place) const { return metersBetween(position(), place.coordinate); }
    // Tags are passed without their common prefix: "centre" looks up the phrase "guide_centre".
    QString text(const char *tag, PhraseValues values = {}) const
    {
        return phrase(QStringLiteral("guide_") + tag, call_.language(), values);
    }

    QString minutesAway(const QString &place, int minutes) const
    {
        return text("minutes_away", {{"place", place}, {"minutes", QString::number(minutes)}});
    }

    // Along a straight line.
    QString away(const QString &place, double metres) const
    {
        constexpr double longestWalk = 2000;
        // Minutes are rounded up and are at least 1, so 1999 metres give 24 minutes and 0 metres
        // give 1. From 2000 metres on the distance is told in kilometres: 3240 is passed on as
        // 3.24.
        if (metres < longestWalk)
            return minutesAway(place, std::max(1, int(std::ceil(metres / metresAMinute))));
        return text("kilometres_away",
                    {{"place", place}, {"kilometres", phraseForNumber(metres / 1000, 1, call_.language())}});
    }

    // The distance phrase names the street, as the title already names the sight. The photo is the
    // small square one, whereas the galleries use the large ones.
    QVariantMap item(const GuidePlace &sight) const
    {
        const QString id = QString::number(sight.id);
        return {{"title", sight.name},
                {"text", away(sight.street, metresTo(sight))},
                {"photo", call_.webURL(u'/' + guidePhotoPath(sight.photoIds().first(), false))},
                {"tags", QStringList{phrase("guide_" + sight.subject, call_.language())}},
                {"action",
                 QVariantMap{{"id", "guide_attraction"},
                             {"args", QVariantMap{{"attraction_id", id}, {"ufi", QString::number(city().id)}}}}}};
    }

    const WorldProperty &property_;
    const ServerCall &call_;
    World &world_;
    const WorldGuide *const guide_;
};

QVariant destinationOS(const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(call.text("bn"), call.text("pincode"));
    // An unknown reservation and one whose property can't be found get the same fault.
    const WorldProperty *property = reservation ? propertyOf(*reservation, world) : nullptr;
    if (!property)
        return wrongPinFault(call);
    const Surroundings surroundings(*property, call, world);
    QVariantMap response;
    // With none of the three flags set, the response is an empty map and not a fault.
    if (call.flag("location_extra_info"))
        response.insert("location_extra_info", surroundings.facts());
    if (call.flag("nearest_landmark"))
        response.insert("extra_cards", surroundings.cards());
    if (call.flag("galleries"))
        response.insert("galleries", surroundings.galleries());
    return response;
}
SERVER_METHOD("mobile.destinationOS", destinationOS);

} // namespace
