/*
 * Turns a stored account into the profile that clients receive. profileResponse() starts with a
 * basic part and adds the larger ones on request, each built by its own helper. Some values are
 * copied from the stored profile; others, such as a card's status or the loyalty details, are
 * worked out anew for each response. The account itself is only read, so nothing needs saving
 * afterwards.
 */
#include "servers/Methods/Accounts/ProfileResponse.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include "Platform/Foundation/Calendar.h"

#include <ranges>

namespace {

void copyKeys(QVariantMap &response, const QVariantMap &profile, std::initializer_list<const char *> keys)
{
    for (const char *key : keys) {
        // A key that the profile lacks stays out of the response instead of appearing as null.
        if (profile.contains(key))
            response.insert(key, profile[key]);
    }
}

QString cityPhotoURL(const AtlasPlace &city, const char *size, const ServerCall &call)
{
    // The size "max300" and a city with the ID 5 give "/images/city/max300/5.jpg".
    return call.webURL(QStringLiteral("/images/city/%1/%2.jpg").arg(size).arg(city.id));
}

void addEmailInfo(QVariantMap &response, const QVariantList &emails)
{
    // Three parallel lists: entries at the same position belong to the same address, so each round
    // must add to all three.
    QVariantList addresses, business, verified;
    for (const QVariant &entry : emails) {
        const QVariantMap email = entry.toMap();
        addresses += email["address"];
        business += email["business"].toInt();
        verified += email["verified"].toInt();
    }
    // Overwrites the single "email_address" of the basic part with the list. "email_is_business"
    // changes its type with the number of addresses: one private address gives 0, a private and a
    // business one give [0, 1], and no address gives an empty list.
    response.insert({{"email_address", addresses},
                     {"email_is_business", emails.size() == 1 ? business.first() : QVariant(business)},
                     {"email_verified", verified}});
}

QVariantList cardsOf(const QVariantMap &profile)
{
    QVariantList cards;
    for (const QVariant &entry : profile["cc_details"].toList()) {
        QVariantMap card = entry.toMap();
        // Worked out from today's date and added to a copy, so a card expires without any change
        // to the stored account.
        card.insert("cc_status", isValidOn(Calendar::today(), card) ? "active" : "expired");
        cards += card;
    }
    return cards;
}

QVariantMap preferencesOf(const QVariantMap &profile)
{
    using F = WorldFacility;
    // The profile holds the IDs as strings, hence the conversion of each number below.
    const QStringList selected = profile["preferred_facilities"].toStringList();
    QVariantList facilities;
    // Lists each of these facilities, selected or not, in this order. A saved ID that isn't among
    // them doesn't appear in the response.
    for (const int id : {F::freeWifi, F::parking, F::restaurant, F::pets, F::fitness, F::nonSmokingRooms, F::shuttle,
                         F::accessible, F::familyRooms, F::spa, F::pool})
        facilities += QVariantMap{{"id", id}, {"is_selected", int(selected.contains(QString::number(id)))}};
    return {{"facility", facilities}, {"star_rating_min", profile["star_rating_min"].toInt()}};
}

QVariantMap loyaltyStatusOf(const Account &account, const ServerCall &call, World &world)
{
    const std::vector<StoredRecord> recent = recentStays(account.id, world);
    // Counts all recent stays, while the list below is cut to staysForMembership entries, so the
    // count can exceed the length of the list.
    const qint64 count = qint64(recent.size());
    const bool isInProgramme = isMember(account, world);
    QVariantList stays;
    // The cut comes before the check for the property. A stay whose property isn't found shortens
    // the list; no further stay takes its place.
    for (const StoredRecord &stay : recent | std::views::take(staysForMembership)) {
        const WorldProperty *property = propertyOf(stay, world);
        if (!property)
            continue;
        const AtlasPlace &city = property->city->place();
        // Clients treat "checkout" as the day until which the stay counts, and introduce the programme only while the
        // latest is at least 183 days ahead.
        stays += QVariantMap{{"hotelreservation_id", stay.key},
                             {"city_name", world.atlas().name(city, call.language())},
                             {"checkout", checkoutOf(stay).addYears(2).toString(Qt::ISODate)},
                             {"hotel_photo", photoURL(WorldPhoto::of(*property).front().id, "max300", call)},
                             {"city_photo", cityPhotoURL(city, "max300", call)}};
    }
    // The two flags exclude each other. Without membership, three stays give "is_aspiring_lumaro"
    // 1 and two stays give 0; a member gets 0 whatever the count.
    return {{"is_lumaro", int(isInProgramme)},
            {"is_aspiring_lumaro", int(!isInProgramme && count >= 3)},
            {"resvanas_count", count},
            {"last_year_resvanas_count", count},
            {"last_stayed_resvanas", stays}};
}

QVariantMap avatarOf(const Account &account, const ServerCall &call, World &world)
{
    // An uploaded picture comes before all others. uploadAvatar() sets this path.
    if (const QString path = account.profile["avatar_path"].toString(); !path.isEmpty())
        return {{"available", 1}, {"urls", QVariantMap{{"128", path}}}};
    // The first city's photo serves as the picture in the cases below, so the atlas must hold at
    // least one city.
    const AtlasPlace &city = world.atlas().cities().front();
    if (account.profile.contains("wechat_id"))
        return {{"available", 1}, {"is_wechat_image", 1}, {"url", cityPhotoURL(city, "square128", call)}};
    // Of the accounts with neither an upload nor a WeChat link, only this one has a picture.
    if (account.id != DemoAccount::Member)
        return {{"available", 0}};
    return {
        {"available", 1},
        {"urls",
         QVariantMap{{"64", cityPhotoURL(city, "square64", call)}, {"128", cityPhotoURL(city, "square128", call)}}}};
}

void addSocialAccounts(QVariantMap &response, const Account &account, const ServerCall &call)
{
    constexpr int facebook = 1, weChat = 4;
    QVariantList providers;
    // An empty ID counts as not linked, just like a missing one.
    if (const QString id = account.profile["facebook_id"].toString(); !id.isEmpty()) {
        providers += facebook;
        response.insert("facebook_state",
                        QVariantMap{{"id", id},
                                    {"link", call.webURL("/people/" + id)},
                                    {"has_resvana_password", int(!account.passwordHash.isEmpty())}});
    }
    if (account.profile.contains("wechat_id"))
        providers += weChat;
    // Sent even if empty: both links give [1, 4], none gives [].
    response.insert("provider_id", providers);
}

} // namespace

QVariantMap profileResponse(const Account &account, const ServerCall &call, World &world)
{
    const QStringList returned = call.list("return");
    const bool wantsAll = call.flag("include_profile");
    // A part can be requested in three ways: by its own flag, by its name in the "return" list, or
    // together with all others through "include_profile".
    const auto wants = [&](const char *part) { return wantsAll || call.flag(part) || returned.contains(part); };
    const QVariantMap &profile = account.profile;

    // Sent with each response, whatever was requested. "email_address" holds the primary address
    // as plain text at this point.
    QVariantMap response{{"uid", account.id},
                         {"email_address", account.email()},
                         {"is_lumaro", int(isMember(account, world))},
                         {"is_subscribed", 0},
                         {"avatar_details", avatarOf(account, call, world)}};
    copyKeys(response, profile,
             {"first_name", "last_name", "nickname", "gender", "date_of_birth", "telephone", "street", "zipcode",
              "city", "country", "smoke_preference"});
    addSocialAccounts(response, account, call);
    // Must follow the basic part, because it replaces "email_address" there; in the reverse order,
    // the plain text would win over the list.
    if (wants("include_email_info"))
        addEmailInfo(response, profile["emails"].toList());
    if (wants("include_cc_details"))
        response.insert("cc_details", cardsOf(profile));
    if (wants("include_preferred"))
        response.insert("preferred", preferencesOf(profile));
    if (wants("detailed_lumaro_status"))
        response.insert("detailed_lumaro_status", loyaltyStatusOf(account, call, world));
    if (wants("preferred_travel_purpose"))
        copyKeys(response, profile, {"preferred_travel_purpose"});
    if (wants("include_business_data"))
        copyKeys(response, profile, {"company_name", "vat_number", "business_address"});
    if (wants("include_price_buckets"))
        copyKeys(response, profile, {"lower_price_bucket", "higher_price_bucket"});
    // Clients don't keep these two when they merge a partial profile, so they are always sent.
    copyKeys(response, profile, {"bbtool", "traveller_party"});
    return response;
}
