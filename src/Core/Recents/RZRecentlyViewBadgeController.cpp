/*
 * Remembers the section at the top of the list as a stored hash, and later counts how many
 * sections stand before the one with that hash. updateBadgeCount() has to run before markAsSeen(),
 * which stores the hash taken at the last count.
 */
#include "Core/Recents/RZRecentlyViewBadgeController.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QCryptographicHash>
#include <QtEndian>

namespace {

const QString lastSeenHashKey = QStringLiteral("kRzRVBCKey");

// It is stored, and qHash() can differ between launches.
int stableHash(const RecentlyViewedSection &section)
{
    const RZSearchOptions &search = *section.searchOptions;
    const RZGuestInfo &guests = search.guestInfo();
    QStringList values{representationForLocation(orEmpty(search.destination())), search.checkin().toString(Qt::ISODate),
                       QString::number(search.radius())};
    for (const int count : {search.numberOfNights(), guests.adultsCount(), guests.roomsCount()})
        values << QString::number(count);
    for (const int age : guests.agesOfChildren())
        values << QString::number(age);
    // The separator keeps neighbouring numbers apart: 1 and 12 would otherwise read like 11 and 2.
    const QByteArray digest = QCryptographicHash::hash(values.join('|').toUtf8(), QCryptographicHash::Sha256);
    // Dropping the lowest bit leaves 31 bits, so the result fits a non-negative int.
    return int(qFromBigEndian<quint32>(digest.constData()) >> 1);
}

} // namespace

bool RZRecentlyViewBadgeController::isEnabled()
{
    return trackVariant("ios_recently_view_badges_iphone") != 0;
}

void RZRecentlyViewBadgeController::updateBadgeCount(const RecentlyViewedSections &sections)
{
    const int lastHash =
        KeyValueStorage::defaultStorage().objectForKey(lastSeenHashKey, KeyValueStorageUserDomain).toInt();
    // The position of the match is the count: with hashes 7, 5, 9 a stored 5 gives 1. Without a
    // match, all three count.
    badgeCount_ = int(std::ranges::find(sections, lastHash, stableHash) - sections.begin());
    unverifySeenHash_ = sections.empty() ? 0 : stableHash(sections.front());
}

void RZRecentlyViewBadgeController::markAsSeen()
{
    badgeCount_ = 0;
    KeyValueStorage::defaultStorage().storeObject(unverifySeenHash_, lastSeenHashKey, KeyValueStorageUserDomain);
}
