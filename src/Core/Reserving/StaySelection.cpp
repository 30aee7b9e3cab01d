#include "Core/Reserving/StaySelection.h"

#include "Core/DataModel/Reservation/Resvana.h"

StaySelection::StaySelection(const Resvana &stay)
    : hotelID(orEmpty(stay.hotel()).hotel_id), checkin(stay.checkin()), checkout(stay.checkout())
{
    for (const auto &block : stay.roomBlocks())
        roomCountsByBlockID[block->blockId] = stay.bookedCountForRoom(*block);
}

QString StaySelection::description() const
{
    QStringList parts{QString::number(hotelID), checkin.toString(Qt::ISODate), checkout.toString(Qt::ISODate)};
    for (const auto &[block, count] : roomCountsByBlockID)
        parts += QStringLiteral("%1 x %2").arg(count).arg(block);
    return parts.join(u' ');
}
