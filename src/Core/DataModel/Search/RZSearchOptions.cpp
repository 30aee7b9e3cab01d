/*
 * Turns a search into a saved record and back, into URL parameters and into display strings. The
 * check-in and the number of nights are the stored dates; the checkout is computed from them, so
 * both setCheckout and a loaded record end in a night count. Setters hand a field name, the stored
 * member and the new value to change(), and fields() lists the same names with the values computed
 * from them. The guests are held as a pointer to const and replaced whole.
 */
#include "Core/DataModel/Search/RZSearchOptions.h"

#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/TypedValues.h"

#include <algorithm>

// Days are saved as midnight GMT. Older records hold the time of the search, which is read in the device's zone.
static QDate savedDay(const QVariant &saved)
{
    // The type that toDictionary writes, which needs no conversion.
    if (saved.typeId() == QMetaType::QDate)
        return saved.toDate();
    if (saved.typeId() != QMetaType::QDateTime)
        return {};
    // A saved 1 June 00:00 GMT must stay 1 June. Read in a zone west of GMT, it would become 31
    // May.
    const QDateTime moment = saved.toDateTime().toUTC();
    return moment.time() == QTime(0, 0) ? moment.date() : dateOnly(moment);
}

static TravelPurpose savedPurpose(int code)
{
    // Codes outside the enum become NotGiven, so a damaged record can't produce a value without a
    // name.
    return code == int(TravelPurpose::Business) || code == int(TravelPurpose::Leisure) ? TravelPurpose(code)
                                                                                       : TravelPurpose::NotGiven;
}

// Either a total or a count per room ("2;3"), of which the largest is used.
static int savedAdults(const QVariant &saved)
{
    int adults = 1;
    if (isNumber(saved))
        return std::max(adults, *numberValue<int>(saved));
    // Parts that aren't numbers count as 0, so the result stays at least 1: "2;3" gives 3, and "x"
    // gives 1.
    for (const QString &room : saved.toString().split(';'))
        adults = std::max(adults, numberValue<int>(room).value_or(0));
    return adults;
}

RZSearchOptions::RZSearchOptions() : checkin_(Calendar::today()), guestInfo_(std::make_shared<RZGuestInfo>()) {}

// The saved checkout isn't read, as the check-in and the nights determine it. The sort order and
// the inferred purpose aren't saved, so they start at their defaults.
RZSearchOptions::RZSearchOptions(const QVariantMap &saved)
    : destination_(locationFromDictionary(saved.value("destination"))), checkin_(savedDay(saved.value("checkin"))),
      numberOfNights_(intForKey(saved, "number_of_nights")),
      guestInfo_(std::make_shared<RZGuestInfo>(RZGuestInfo::fromSavedCounts(savedAdults(saved.value("guests_per_room")),
                                                                            saved.value("number_of_rooms"),
                                                                            arrayForKey(saved, "ages_of_children")))),
      radius_(doubleForKey(saved, "radius")), travelPurpose_(savedPurpose(intForKey(saved, "search_type")))
{
}

QVariantMap RZSearchOptions::toDictionary() const
{
    // Despite its key, "guests_per_room" holds the total of adults. It is written as a number,
    // which savedAdults takes as a total.
    QVariantMap saved{
        {"number_of_nights", numberOfNights_},
        {"number_of_rooms", guestInfo().roomsCount()},
        {"guests_per_room", guestInfo().adultsCount()},
        {"ages_of_children", guestInfo().value("agesOfChildren")},
    };
    // Without a check-in there is no checkout either, so both keys are left out.
    if (checkin_.isValid()) {
        saved.insert("checkin", checkin_);
        saved.insert("checkout", checkout());
    }
    if (destination_)
        saved.insert("destination", destination_->encodeToDictionary());
    if (radius_ > 0)
        saved.insert("radius", radius_);
    if (travelPurpose_ != TravelPurpose::NotGiven)
        saved.insert("search_type", int(travelPurpose_));
    return saved;
}

const Fields &RZSearchOptions::fields() const
{
    // The names in braces are the fields that a value is computed from, and must follow its
    // getter. An example is inferredTravelPurpose, which returns travelPurpose when that is given.
    static const Fields table = Object::fields().with({
        field("destination", &RZSearchOptions::destination_),
        field("checkin", &RZSearchOptions::checkin_),
        property("checkout", &RZSearchOptions::checkout, &RZSearchOptions::setCheckout, {"checkin", "numberOfNights"}),
        field("numberOfNights", &RZSearchOptions::numberOfNights_),
        derived("guestInfo", &RZSearchOptions::sharedGuestInfo),
        field("radius", &RZSearchOptions::radius_),
        field("travelPurpose", &RZSearchOptions::travelPurpose_),
        property("inferredTravelPurpose", &RZSearchOptions::inferredTravelPurpose,
                 &RZSearchOptions::setInferredTravelPurpose, {"travelPurpose"}),
        field("orderBy", &RZSearchOptions::orderBy_),
        derived("checkinStringLong", &RZSearchOptions::checkinStringLong, {"checkin"}),
        derived("checkoutStringLong", &RZSearchOptions::checkoutStringLong, {"checkin", "numberOfNights"}),
        derived("checkoutAndNightsString", &RZSearchOptions::checkoutAndNightsString, {"numberOfNights"}),
    });
    return table;
}

TravelPurpose RZSearchOptions::inferredTravelPurpose() const
{
    return travelPurpose_ != TravelPurpose::NotGiven ? travelPurpose_ : inferredTravelPurpose_;
}

void RZSearchOptions::setCheckout(QDate day)
{
    // Keeps the check-in and changes the nights: from 5 June, a checkout on 8 June gives 3. Set
    // the check-in first, because changing it later moves the checkout along. If either date is
    // invalid, the count is 0.
    setNumberOfNights(int(checkin_.daysTo(day)));
}

void RZSearchOptions::setGuestInfo(const RZGuestInfo &guests)
{
    // The ages are also compared on their own, so a difference found by either comparison replaces
    // the guests.
    if (guests.agesOfChildren() == guestInfo().agesOfChildren() && guests == guestInfo())
        return;
    // A new object is made, so whoever shares the old one keeps seeing the old guests.
    change("guestInfo", guestInfo_, std::make_shared<const RZGuestInfo>(guests));
}

void RZSearchOptions::setInferredTravelPurpose(TravelPurpose purpose)
{
    // Stored apart from the user's choice, which still wins in the getter.
    change("inferredTravelPurpose", inferredTravelPurpose_, purpose);
}

int RZSearchOptions::bookWindow() const
{
    // Negative for a check-in in the past. An invalid check-in gives 0, so isLastMinuteSearch() is
    // then true.
    return int(Calendar::today().daysTo(checkin_));
}

bool RZSearchOptions::shouldShowDistanceFromCurrentLocation() const
{
    return isAroundCurrentLocationSearch() || destinationUfi().ufi == Location::geocodedAddress;
}

bool RZSearchOptions::shouldAllowSortByDistanceFromCityCentreForNonCurrentLocation() const
{
    return !shouldShowDistanceFromCurrentLocation();
}

QString RZSearchOptions::checkinStringLong() const
{
    return weekdayDateText(checkin_);
}

QString RZSearchOptions::checkoutStringLong() const
{
    return weekdayDateText(checkout());
}

QString RZSearchOptions::checkoutAndNightsString() const
{
    return nightsText(numberOfNights_);
}

QString RZSearchOptions::webParametersRepresentation() const
{
    // Writes 5 June 2015 as "&checkin_monthday=5&checkin_year_month=2015-6", without padding the
    // month.
    const auto day = [](const char *name, QDate date) {
        return QString("&%1_monthday=%2&%1_year_month=%3-%4")
            .arg(name)
            .arg(date.day())
            .arg(date.year())
            .arg(date.month());
    };
    // All guests are listed under room1, whatever the number of rooms. Two adults and a child of 7
    // give "A,A,7," and "&age=7".
    QString room = QString("A,").repeated(guestInfo().adultsCount());
    QString ages;
    for (const int age : guestInfo().agesOfChildren()) {
        room += QString::number(age) + ',';
        ages += "&age=" + QString::number(age);
    }
    return "&city=" + QString::number(destinationUfi().ufi) + day("checkin", checkin_) + day("checkout", checkout())
        + "&room1=" + room + "&no_rooms=" + QString::number(guestInfo().roomsCount())
        + "&group_adults=" + QString::number(guestInfo().adultsCount())
        + "&group_children=" + QString::number(guestInfo().childrenCount()) + ages;
}

bool RZSearchOptions::isEqualToSearchOptions(const RZSearchOptions &other) const
{
    // The identity test comes first, so that a search without a check-in still equals itself.
    // Testing one check-in for validity is enough, as the two must match. The sort order isn't
    // compared.
    return this == &other
        || (checkin_.isValid() && checkin_ == other.checkin_ && destinationUfi() == other.destinationUfi()
            && cityIdsIn(orEmpty(destination_)) == cityIdsIn(orEmpty(other.destination_))
            && numberOfNights_ == other.numberOfNights_ && guestInfo() == other.guestInfo() && radius_ == other.radius_
            && travelPurpose_ == other.travelPurpose_);
}

size_t qHash(const RZSearchOptions &options, size_t seed)
{
    // Each hashed value is also compared by ==, as equal searches must have equal hashes. Searches
    // that differ just in purpose or in the cities of their location share a hash, and == tells
    // them apart.
    return qHashMulti(seed, options.checkin(), options.destinationUfi(), options.numberOfNights(), options.guestInfo(),
                      options.radius());
}
