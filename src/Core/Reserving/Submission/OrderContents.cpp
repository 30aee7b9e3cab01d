/*
 * Reduces an order to a text that can be compared by hash, and compares a reservation from the
 * server with the one that the form showed. The hash answers whether two orders are the same. If
 * several orders went out under one ID, isReserved() compares the reservations themselves instead.
 */
#include "Core/Reserving/Submission/OrderContents.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/NewResvanaRecord.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Networking/Requests/Reserving/RZKProcessResvanaRequestConfig.h"
#include "Core/Support/TypedValues.h"

#include <QJsonDocument>

// With their guests, in any order. The server uses the booker's name if a room has none.
static QStringList roomsIn(const QVariantMap &record)
{
    const QString booker = stringForKey(record, "booker_firstname") + ' ' + stringForKey(record, "booker_lastname");
    QStringList rooms;
    for (const QVariantMap &room : arrayOfDictsForKey(record, "rooms")) {
        const QString guest = stringForKey(room, "guest_name");
        rooms << stringRepresentationForKey(room, "room_id") + ' ' + (guest.isEmpty() ? booker : guest);
    }
    // Sorted, because the two lists are compared element by element and either side may name its
    // rooms in another order.
    rooms.sort();
    return rooms;
}

OrderContents::OrderContents(const RZKProcessResvanaRequestConfig &request,
                             std::shared_ptr<const RZCompletedResvana> expected)
    : expected_(std::move(expected))
{
    // The fixed order of the keys matters: the text is hashed, so the same values in another order
    // would count as another order.
    QVariantList values;
    for (const char *name : {"hotel_id", "begin_date", "end_date", "block_id", "block_qty", "guest_qty", "guest_name",
                             "booker_firstname", "booker_lastname", "addon_prices", "bed_preference"})
        values += request.objectForKeyedSubscript(name);
    text_ = QJsonDocument::fromVariant(values).toJson(QJsonDocument::Compact);
}

bool OrderContents::isSame(const KeptChange &earlier) const
{
    // The kept change holds only a hash, so the text has to be hashed before the comparison.
    return earlier.contents == KeptIDs::hashed(text_);
}

bool OrderContents::isReserved(const KeptChange &earlier, const RZCompletedResvana *reserved) const
{
    if (!reserved || !earlier.hadOtherContents)
        return isSame(earlier);
    // Several orders were sent with this ID, and only the server's record tells which one has arrived.
    constexpr double rounding = 0.05;
    // Both sides are read in the saved form, so that rooms and guests have the same keys. Totals
    // of 200.00 and 200.04 count as equal, 200.00 and 200.10 don't.
    const QVariantMap expected = savedDictionaryOfNewResvana(*expected_);
    return reserved->hotelIdentifier == expected["hotel_id"].toLongLong() && reserved->checkin == expected_->checkin
        && reserved->checkout == expected_->checkout && roomsIn(reserved->savedDictionary()) == roomsIn(expected)
        && std::abs(totalPrice(*reserved) - totalPrice(*expected_)) < rounding;
}
