/*
 * Builds event data in layers: the dates and destination come first, then the hotel, then the
 * block identifiers, and for a completed reservation the number, price and currency. Each layer
 * extends the map returned by the one before, so a key added to a lower layer shows up in the
 * events above it. The analytics sink gets only the purchase values, without the other layers.
 */
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Tracking/AnalyticsSink.h"

static QVariantMap commonParameters(const Resvana &stay)
{
    QVariantMap data = stay.trackingParameters.asDictionary();
    // Inserting a map overwrites equal keys, so the stay's own dates and destination win over
    // tracking parameters of the same name.
    data.insert({{"checkin", stay.checkin().toString(Qt::ISODate)},
                 {"checkout", stay.checkout().toString(Qt::ISODate)},
                 {"dest_id", stay.searchOptions()->destinationUfi().ufi}});
    return data;
}

QVariantMap trackingParametersForHotel(const Resvana &stay, const Hotel &hotel)
{
    QVariantMap data = commonParameters(stay);
    data["hotel_id"] = hotel.hotel_id;
    return data;
}

static QVariantMap blockParameters(const Resvana &stay, const Hotel &hotel, const QStringList &blockIds)
{
    QVariantMap data = trackingParametersForHotel(stay, hotel);
    // Blocks "a" and "b" give "a,b". Without a selected room the key is still there, with an empty
    // text.
    data["block_id"] = blockIds.join(',');
    return data;
}

static QStringList selectedBlockIds(const Resvana &stay)
{
    // Keeps the order of the stay's rooms, which decides the one that
    // trackingParametersForCurrentBlock reports.
    QStringList ids;
    for (const auto &room : stay.roomBlocks())
        ids += room->blockId;
    return ids;
}

static QVariantMap purchaseParameters(const Resvana &stay, const QString &resvanaNumber)
{
    return {{"bn", resvanaNumber},
            {"price", totalPriceValue(stay)},
            {"currency", orEmpty(stay.hotel()).currencyCode.code()}};
}

QVariantMap trackingParametersForSearch(const Resvana &stay)
{
    const QString purpose = travelPurposeToString(stay.searchOptions()->travelPurpose());
    QVariantMap data = commonParameters(stay);
    // A missing destination gives an empty text, whereas a missing purpose is reported as
    // "undefined".
    data["dest_type"] = stay.destination() ? locationTypeToString(stay.destination()->locationType()) : QString();
    data["travel_purpose"] = purpose.isEmpty() ? "undefined" : purpose;
    return data;
}

QVariantMap trackingParametersForBlock(const Resvana &stay, const RZRoomBlock &room, const Hotel &hotel)
{
    // The hotel is the caller's, not the stay's, unlike in the two functions that follow.
    return blockParameters(stay, hotel, {room.blockId});
}

QVariantMap trackingParametersForCurrentBlock(const Resvana &stay)
{
    // mid(0, 1) also works on an empty list, where taking the first element would not be allowed.
    return blockParameters(stay, orEmpty(stay.hotel()), selectedBlockIds(stay).mid(0, 1));
}

QVariantMap trackingParametersForAllBlocks(const Resvana &stay)
{
    return blockParameters(stay, orEmpty(stay.hotel()), selectedBlockIds(stay));
}

QVariantMap trackingParametersForSuccessResvana(const Resvana &stay, const QString &resvanaNumber)
{
    QVariantMap data = trackingParametersForAllBlocks(stay);
    // Merged last, so the purchase values win if a key is already present.
    data.insert(purchaseParameters(stay, resvanaNumber));
    return data;
}

void trackResvana(const Resvana &stay, const QString &resvanaNumber)
{
    // Both records carry the same values. Nothing here notices a repeated call, so it must be made
    // once for each reservation.
    for (const auto kind : {AnalyticsSink::Kind::Transaction, AnalyticsSink::Kind::Purchase})
        AnalyticsSink::shared().record(kind, purchaseParameters(stay, resvanaNumber));
}
