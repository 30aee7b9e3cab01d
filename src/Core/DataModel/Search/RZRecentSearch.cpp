/*
 * Extends a search with the time it was made and its source, and saves, restores and links to it.
 * The constructor reads the same keys that toDictionary writes, on top of those of the base class.
 */
#include "Core/DataModel/Search/RZRecentSearch.h"

#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/Localization/UnitText.h"
#include "Core/Support/TypedValues.h"

RZRecentSearch::RZRecentSearch(const QVariantMap &saved)
    : RZSearchOptions(saved), searchDate_(dateForKey(saved, "created")), source_(stringForKey(saved, "source"))
{
    // Must follow the base constructor, which restores the saved destination that is translated
    // here.
    setDestination(translatedLocation(destination()));
}

QVariantMap RZRecentSearch::toDictionary() const
{
    QVariantMap saved = RZSearchOptions::toDictionary();
    // An unknown source or time is left out, so the dictionary has no entry for it.
    if (!source_.isNull())
        saved.insert("source", source_);
    if (searchDate_.isValid())
        saved.insert("created", searchDate_);
    return saved;
}

const Fields &RZRecentSearch::fields() const
{
    // Lists searchDate as the source of searchAgeString, whose text also depends on the time of
    // the call.
    static const Fields table = RZSearchOptions::fields().with({
        field("searchDate", &RZRecentSearch::searchDate_),
        field("source", &RZRecentSearch::source_),
        derived("searchAgeString", &RZRecentSearch::searchAgeString, {"searchDate"}),
    });
    return table;
}

QString RZRecentSearch::searchAgeString() const
{
    return relativeTimeString(searchDate_);
}

QUrl RZRecentSearch::URLRepresentation() const
{
    const UfiWithType place = destinationUfi();
    // Each single arg() fills the lowest-numbered marker left, so the calls must follow the order
    // of the markers; the last one fills both dates at once.
    return QUrl(QString("resvana://searchresults?dest_id=%1&dest_type=%2&numberOfGuests=%3&checkin=%4&checkout=%5")
                    .arg(place.ufi)
                    .arg(place.typeString())
                    .arg(guestInfo().adultsCount())
                    .arg(checkin().toString(Qt::ISODate), checkout().toString(Qt::ISODate)));
}
