/*
 * Turns the server's dictionary for one reserved room into typed fields, then answers questions
 * about smoking, policies and cancellation from those fields alone. Dates are kept as text, so a
 * date value and a date string end up in one form that can be compared. A cancellation is held
 * twice, as a flag and as a date, and both the constructor and markCancelled() keep the flag set
 * whenever there is a date. The two policy lookups read the list that is filled under an
 * experiment, so without it they give null and an empty map.
 */
#include "Core/DataModel/CompletedReservation/RZRoomReservation.h"

#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/StringUtilities.h"

static QString stringForStringOrDateValue(const QVariant &value)
{
    // A date value is moved to UTC before it is written, so 14:30 at UTC+2 becomes "12:30:00" on
    // the same day. A string passes through unchanged, and a value of another type gives a null
    // string.
    if (value.typeId() == QMetaType::QDateTime)
        return value.toDateTime().toUTC().toString(u"yyyy-MM-dd HH:mm:ss");
    return value.typeId() == QMetaType::QString ? value.toString() : QString();
}

QString cancellationDate(const QVariant &value)
{
    const QString date = stringForStringOrDateValue(value);
    // "0000-00-00 00:00:00" becomes null while "2024-05-01 10:00:00" is kept, so callers can test
    // for a cancellation with isEmpty().
    return date.startsWith(u"0000") ? QString() : date;
}

static QString flattenedCancellationPolicy(const QVariant &policy)
{
    if (policy.typeId() == QMetaType::QString)
        return policy.toString();
    // The policy is either ready text or a map of rulesets that hold rules. The nested form is
    // flattened in server order, one line for each rule's content.
    QStringList lines;
    for (const QVariantMap &ruleset : arrayOfDictsForKey(policy.toMap(), "ruleset")) {
        for (const QVariantMap &rule : arrayOfDictsOrSingleDictForKey(ruleset, "rule").value_or(QList<QVariantMap>()))
            lines << stringForKey(rule, "content");
    }
    return joinedNonEmpty(lines, "\n");
}

// Members are initialised in the order of their declaration, so cancelDate must stay declared
// before isCancelled, which reads it. A real cancel date marks the room as cancelled even when
// "is_cancelled" is false. Neither canCancel nor maxNumberOfGuests is read from the entry; they
// keep their defaults here.
RZRoomReservation::RZRoomReservation(const QVariantMap &entry)
    : remoteId(stringRepresentationForKey(entry, "room_reservation_id")),
      roomId(stringRepresentationForKey(entry, "room_id")), name(stringForKey(entry, "name")),
      roomPhoto(stringForKey(entry, "room_photo")),
      roomFacilityIds(stringRepresentationForKey(entry, "roomfacility_ids")),
      checkIn(stringForStringOrDateValue(entry.value("checkin"))),
      checkOut(stringForStringOrDateValue(entry.value("checkout"))),
      cancelDate(cancellationDate(entry.value("cancel_date"))), guestName(stringForKey(entry, "guest_name")),
      numberOfGuests(intForKey(entry, "nr_guests")),
      smokingPreference(stringRepresentationForKey(entry, "smoking_preference")), price(doubleForKey(entry, "price")),
      currencyCode(stringForKey(entry, "currencycode")), isLumaroDeal(boolForKey(entry, "is_lumaro_deal")),
      policyGroupInstanceId(stringRepresentationForKey(entry, "policygroup_instance_id")),
      cancellationPolicy(flattenedCancellationPolicy(entry.value("cancellation_policy"))),
      canChangeSmokingPreference(boolForKey(entry, "can_change_smoking")),
      isCancelled(boolForKey(entry, "is_cancelled") || !cancelDate.isEmpty()),
      cancellationFee(doubleForKey(entry, "cancellation_fee")),
      cancellationCurrency(stringForKey(entry, "cancellation_currency"))
{
    const bool hasRoomPolicyFix = trackVariant(tagForDevice("pbss_confirmation_room_policy_fix")) != 0;
    if (hasRoomPolicyFix) {
        blockId = stringRepresentationForKey(entry, "block_id");
        roomDescription = stringForKey(entry, "room_desc");
    }
    for (const QVariantMap &policy : arrayOfDictsForKey(entry, "policy_translation")) {
        // Either experiment is enough to fill the list, while the translations below are stored
        // regardless of both.
        if (trackVariant("room_custom_policy_support") != 0 || hasRoomPolicyFix)
            policies.push_back(HotelPolicy::withSavedDictionary(policy));
        // The type is the key, so a later entry with the same type replaces the earlier one, and
        // an entry without a type is left out of the map.
        if (const QString type = stringForKey(policy, "type"); !type.isEmpty())
            policyTranslations.insert(type, {type, stringForKey(policy, "title"), stringForKey(policy, "description")});
    }
    const auto charges =
        arrayOfDictsOrSingleDictForKey(dictionaryForKey(entry, "extra_charges_breakdown"), "extra_charge");
    for (const QVariantMap &charge : charges.value_or(QList<QVariantMap>()))
        extraCharges.push_back(PriceExtraCharge::priceExtraChargeFromDictionary(charge));
}

void RZRoomReservation::markCancelled(const QDateTime &moment)
{
    // Flag and date change together because operator== compares the date but not the flag.
    isCancelled = true;
    cancelDate = stringForStringOrDateValue(moment);
}

SmokingPreference RZRoomReservation::smoking() const
{
    // The reservation has a code, and its change information a word.
    if (smokingPreference == u"1" || smokingPreference == u"non-smoking")
        return SmokingPreference::NonSmoking;
    if (smokingPreference == u"2" || smokingPreference == u"smoking")
        return SmokingPreference::Smoking;
    return SmokingPreference::None;
}

const HotelPolicy *RZRoomReservation::hotelPolicyForHotelPolicyType(HotelPolicyType type) const
{
    // The first policy of the type wins. The pointer refers into the vector, so it must not be
    // kept across a change to policies or beyond the life of this room.
    const auto found = std::ranges::find(policies, type, &HotelPolicy::policyType);
    return found == policies.end() ? nullptr : &*found;
}

QMap<QString, QString> RZRoomReservation::policyTranslationsTitleToTextDictionary() const
{
    QMap<QString, QString> texts;
    // Policies that share a title collapse into one entry with the text of the last, and the map
    // is sorted by title, not in server order.
    for (const HotelPolicy &policy : policies)
        texts.insert(policy.localizedTitleString(), policy.text);
    return texts;
}

bool operator==(const RZRoomReservation &a, const RZRoomReservation &b)
{
    // The tuples hold references, so nothing is copied. A new field takes no part in the
    // comparison until it is added here.
    const auto content = [](const RZRoomReservation &r) {
        return std::tie(r.remoteId, r.roomId, r.roomPhoto, r.numberOfGuests, r.checkIn, r.checkOut, r.cancelDate,
                        r.smokingPreference, r.isLumaroDeal, r.cancellationPolicy, r.policyTranslations, r.extraCharges,
                        r.guestName, r.name, r.policyGroupInstanceId, r.roomFacilityIds, r.price, r.currencyCode);
    };
    return content(a) == content(b);
}
