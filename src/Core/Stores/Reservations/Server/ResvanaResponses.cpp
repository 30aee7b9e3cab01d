/*
 * Turns the server's reservation entries into dictionaries that can be saved as property lists. A
 * page is unwrapped to its entries, and each entry gets its rooms first, then its other keys
 * through readers that check or convert the type, then the keys of experiments. A last pass over
 * the whole record removes nulls and converts days. Merging with a stored record is a separate
 * step for the caller. The functions share no state of their own, but they read experiment
 * variants and write to the event log.
 */
#include "Core/Stores/Reservations/Server/ResvanaResponses.h"

#include "Core/DataModel/CompletedReservation/RZInjectServerContentExp.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"

#include <QTimeZone>

namespace {

// Gives the value as a property list returns it: without nulls, and with days as midnight GMT.
QVariant savedForm(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::QDate: return value.toDate().startOfDay(Qt::UTC);
    // Nulls are dropped before the recursion and not looked for again after it, so {"a": null,
    // "b": {"c": null}} becomes {"b": {}}.
    case QMetaType::QVariantList: return mapped(filtered(value.toList(), std::not_fn(isNullValue)), savedForm);
    case QMetaType::QVariantMap: {
        QVariantMap values = value.toMap();
        values.removeIf([](QVariantMap::iterator each) { return isNullValue(*each); });
        for (QVariant &each : values)
            each = savedForm(each);
        return values;
    }
    default: return value;
    }
}

template <class T>
QVariant valueOrNull(const std::optional<T> &value)
{
    // An invalid QVariant stands for an absent value, which the readers below use to leave out a
    // key.
    return value ? QVariant(*value) : QVariant();
}

// Readers for resultsForKeys(). A null result leaves the key out.
using Key = const QString &;
const auto asReceived = [](const QVariantMap &from, Key key) { return from.value(key); };
const auto asValue = [](const QVariantMap &from, Key key) { return valueOrArrayForKey(from, key); };
const auto asFlag = [](const QVariantMap &from, Key key) { return valueOrNull(boolNumberForKey(from, key)); };
const auto asInteger = [](const QVariantMap &from, Key key) { return valueOrNull(longLongNumberForKey(from, key)); };
const auto asString = [](const QVariantMap &from, Key key) { return valueOrNull(objectForKey<QString>(from, key)); };
const auto asArray = [](const QVariantMap &from, Key key) {
    return valueOrNull(objectForKey<QVariantList>(from, key));
};
const auto asDictionary = [](const QVariantMap &from, Key key) {
    return valueOrNull(objectForKey<QVariantMap>(from, key));
};
const auto asIdentifier = [](const QVariantMap &from, Key key) {
    const QString text = stringRepresentationForKey(from, key);
    return text.isEmpty() ? QVariant() : text;
};
// Leaves out zero and negative numbers, so that an epoch of 0 isn't saved as a time in 1970.
const auto asPositiveNumber = [](const QVariantMap &from, Key key) {
    const double number = doubleForKey(from, key);
    return number > 0 ? number : QVariant();
};
// Wraps a single dictionary in a list, so that callers handle one room and several in the same
// way.
const auto asDictionaries = [](const QVariantMap &from, Key key) {
    const auto entries = arrayOfDictsOrSingleDictForKey(from, key);
    return entries ? QVariantList(entries->begin(), entries->end()) : QVariant();
};

// Copies keys from one map to another through a reader. It holds references, so both maps must
// outlive it. A key that the reader finds replaces the one in the target; a key that it leaves out
// doesn't touch the target.
struct KeyCopier
{
    const QVariantMap &from;
    QVariantMap &to;

    void operator()(const auto &reader, const QStringList &keys) const
    {
        to.insert(resultsForKeys(from, keys, reader));
    }
};

// Copies the keys that belong to experiments. Outside the matching variant a key is left out even
// if the server sent it, so the saved record doesn't have it.
void copyExperimentalKeys(const QVariantMap &entry, QVariantMap &record)
{
    const KeyCopier copy{entry, record};
    if (RZInjectServerContentExp::isContentInjectionEnabled())
        copy(asArray, {"confirmation_content_injection"});
    if (const std::string tag = tagForDevice("pb_cancelled_resvana_by_property"); trackVariant(tag) != 0) {
        // The flag is saved whatever its value, but the stage is tracked only for a reservation
        // that the property did cancel.
        copy(asFlag, {"cancelled_by_hotel"});
        if (boolForKey(entry, "cancelled_by_hotel"))
            trackStage(1, tag);
    }
    if (RZInjectServerContentExp::isLocationInjectionEnabled())
        copy(asArray, {"location_copy_injection"});
    // The reader is called directly because the value is nested and saved under another name. If
    // there is no URL this inserts a null, which savedForm() removes later.
    if (trackVariant("revc_review_url_iphone") == 1)
        record.insert("reviewURLString", asString(dictionaryForKey(entry, "review"), "url"));
    if (trackVariant("destos_uber_ride_everyone_iphone") != 0)
        copy(asDictionary, {"uber"});
    if (trackVariant("revc_send_checkin_rating_to_hotel_iphone") == 1)
        copy(asFlag, {"hotel_has_vantro"});
    if (trackVariant(tagForDevice("pb_enable_p2g")) != 0)
        copy(asFlag, {"hotel_responsive"});
    if (trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0)
        copy(asFlag, {"hotel_uses_transfer_by_resvana"});
    // The key is tested first, so the variant isn't asked for when an entry has no such
    // information.
    if (entry.contains("attractions_info")
        && trackVariant("attraction_activate_pass_destination_os_entry_point_iphone") != 0)
        copy(asDictionary, {"attractions_info"});
}

} // namespace

// Gives an empty map if the node has none of these keys in a usable form;
// resvanaFromGetMyResvanaCall() then drops the room.
QVariantMap roomDataFromRoomNode(const QVariantMap &node)
{
    QVariantMap room;
    const KeyCopier copy{node, room};
    copy(asValue,
         {"roomfacility_ids", "room_id", "policygroup_instance_id", "smoking_preference", "guest_name", "name",
          "currencycode", "room_reservation_id", "room_photo", "room_desc", "checkin", "checkout", "deposit_required"});
    if (trackVariant("room_block_id_fix") != 0)
        copy(asValue, {"block_id"});
    copy(numberOrArrayForKey, {"price", "nr_guests", "is_lumaro_deal"});
    // The all-zero date means that there is no cancellation date, so neither it nor the fee is
    // copied. If the key is absent the comparison also differs, and a fee that was sent is kept.
    if (node.value("cancel_date") != "0000-00-00 00:00:00") {
        copy(asString, {"cancel_date"});
        copy(numberOrArrayForKey, {"cancellation_fee"});
    }
    copy(asDictionary, {"cancellation_policy"});
    copy(asReceived, {"policy_translation", "extra_charges_breakdown"});
    copy(asDictionaries, {"cancellation_info", "addons"});
    copy(asArray, {"picture60URLs", "pictureFullURLs"});
    return room;
}

std::optional<QVariantMap> resvanaFromGetMyResvanaCall(const QVariant &element)
{
    if (element.typeId() != QMetaType::QVariantMap) {
        // Only the type of a list is logged, because it may hold PINs.
        EventLog::skrell("invalid_resvana_data",
                         {{"element", element.canConvert<QString>() ? element.toString() : element.typeName()}});
        return std::nullopt;
    }
    const QVariantMap entry = element.toMap();
    // Only logs. An empty entry has no rooms, so it is rejected by the check below.
    if (entry.isEmpty())
        EventLog::skrell("empty_resvana_dictionary_in_get_my_resvanas_response", SkrellType::Error);

    QVariantList rooms;
    for (const QVariant &node : asDictionaries(entry, "room").toList()) {
        if (const QVariantMap room = roomDataFromRoomNode(node.toMap()); !room.isEmpty())
            rooms << room;
    }
    // A reservation needs at least one usable room, however complete the rest of the entry is.
    if (rooms.isEmpty())
        return std::nullopt;

    QVariantMap record{{"rooms", rooms}, {"lumaro_freebies", asArray(entry, "hotel_lumaro_freebies")}};
    const KeyCopier copy{entry, record};
    copy(asIdentifier, {"id", "pincode"});
    copy(asValue,
         {"booker_address", "booker_cc1", "booker_email", "booker_firstname", "booker_lastname", "language_code",
          "hotel_telephone", "hotel_name", "hotel_address", "hotel_city", "hotel_district", "hotel_email",
          "hotel_full_address", "localized_hotel_info", "hotel_timezone", "guestcomments", "city_image"});
    copy(numberOrArrayForKey, {"roomnights", "hotel_id", "totalprice", "nrooms", "no_show"});
    copy(dateOrArrayForKey, {"checkin", "checkout"});
    copy(dateTimeOrArrayForKey, {"created"});
    copy(asDictionary,
         {"wayfinder_info", "direct_payment_info", "transport_info", "resvana_home", "search_data",
          "modification_content_injection"});
    copy(asArray, {"hotel_important_information"});
    copy(asPositiveNumber,
         {"created_epoch", "checkin_from_epoch", "checkout_from_epoch", "checkin_until_epoch", "checkout_until_epoch"});
    // Unlike the epochs above, these keep zero and negative values.
    copy(asInteger, {"start_epoch", "end_epoch"});
    copy(asReceived, {"travel_purpose"});
    copy(asFlag, {"hotel_is_veltrano_property", "cc_required"});
    // The partner's details are saved only together with a positive number of points.
    if (longLongForKey(entry, "bb_rewards_points") > 0) {
        copy(asInteger, {"bb_rewards_points"});
        copy(asIdentifier, {"bb_rewards_partner_id", "bb_rewards_partner_name", "bb_rewards_program_identifier"});
    }
    // The nested review is flattened: "invitation_id" in it becomes "reviewInvitationID" in the
    // record.
    const QVariantMap review = dictionaryForKey(entry, "review");
    record.insert("reviewInvitationID", asString(review, "invitation_id"));
    record.insert("reviewAlreadySubmitted", asFlag(review, "already_submitted"));
    record.insert("reviewGuestRating", valueOrNull(doubleNumberForKey(review, "guest_rating")));
    copyExperimentalKeys(entry, record);
    // Comes last so that it also covers the values inserted directly, such as a missing review
    // rating, and the rooms inside the record.
    return savedForm(record).toMap();
}

QList<QVariantMap> resvanasFromGetMyResvanasCall(const QVariant &response)
{
    // A lone dictionary is treated as a list of one. Other types that don't convert to a list give
    // an empty result.
    const bool isSingle = response.typeId() == QMetaType::QVariantMap;
    return mapped(isSingle ? QVariantList{response} : response.toList(), resvanaFromGetMyResvanaCall);
}

std::optional<ResvanasPage> resvanasFromGetMyResvanasCallWithPagination(const QVariant &response)
{
    const QVariantMap page = response.toMap();
    // A missing list is reported as nullopt, so the caller can tell a malformed response from an
    // account without reservations, which gives an empty page.
    const auto entries = objectForKey<QVariantList>(page, "result");
    if (!entries)
        return std::nullopt;
    return ResvanasPage{resvanasFromGetMyResvanasCall(*entries), stringForKey(page, "pagination_token")};
}

std::optional<QVariantMap> p2gFeatureStatusFromGetMyResvanaCall(const QVariant &response)
{
    const QVariantMap page = response.toMap();
    // Accepts three shapes: a page with "result", a bare list, which converts to an empty map, and
    // a single entry. The first entry that has a status decides.
    const QVariantList entries = page.contains("result") ? page["result"].toList()
        : page.isEmpty()                                 ? response.toList()
                                                         : QVariantList{page};
    for (const QVariant &entry : entries) {
        if (const auto status = objectForKey<QVariantMap>(entry.toMap(), "p2g_feature_status"))
            return status;
    }
    return std::nullopt;
}

QVariantMap resvanaByMergingResvana(QVariantMap resvana, const QVariantMap &stored)
{
    // The three fields count as one group. If the server sends just an email address, the stored
    // names aren't added to it, so the details of two bookers can't get mixed. Text of only spaces
    // counts as missing.
    const QStringList booker{"booker_firstname", "booker_lastname", "booker_email"};
    if (std::ranges::all_of(booker, [&](Key key) { return stringForKey(resvana, key).trimmed().isEmpty(); })) {
        for (Key key : filtered(booker, [&](Key key) { return stored.contains(key); }))
            resvana.insert(key, stored[key]);
    }
    // Requests by number don't ask for this flag. If the response has it, the response wins.
    if (const QString key = "hotel_has_vantro"; stored.contains(key) && !resvana.contains(key))
        resvana.insert(key, stored[key]);
    return resvana;
}
