/*
 * Describes an order as two texts by which KeptIDs can recognize it when it is made again. The
 * name lists rooms, guests, property and days, and the contents list the remaining choices. Both
 * are built from the stay, with the booker taken from the instant profile if there is one.
 */
#include "Core/Reserving/Submission/ResvanaOrder.h"

#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Support/Identity/RequestIdentity.h"

KeptChange ResvanaOrder::asChange() const
{
    const RZGuestDetails &booker = stay->guestDetails;
    const QString name = instantProfile ? instantProfile->fullName() : booker.fullName(),
                  email = instantProfile ? instantProfile->email() : booker.email;
    // An instant reservation puts its profile's guest into each room, so names and addresses that
    // the stay has for single rooms don't count.
    const auto orBooker = [this](const QString &ofRoom, const QString &ofBooker) {
        return ofRoom.isEmpty() || instantProfile ? ofBooker : ofRoom;
    };
    QStringList rooms,
        details{name,
                email,
                booker.comments.value_or(QString()),
                QString::number(stay->hourOfArrival),
                QString::number(int(stay->searchOptions()->travelPurpose())),
                QString::number(stay->requestInvoice),
                QString::number(stay->requestPreTripEmail),
                stay->bonusProviderUserId,
                card() ? card()->maskedNumberLastDigits() : QString()};
    for (const auto &block : stay->roomBlocks()) {
        for (const BookedRoomInstance &room : stay->bookedRoomInstancesForRoom(*block)) {
            rooms << block->blockId + ' ' + orBooker(room.guestName, name).simplified();
            const auto &extras = room.activeAddonIdentifiers;
            const auto &beds = room.preferredBedConfigurationIndex;
            // The index is raised by one, so that 0 can mean no preference: the first
            // configuration becomes "1".
            details << orBooker(room.guestEmail, email) << QString::number(room.numberOfGuests)
                    << QString::number(int(room.smokingPreference)) << QString::number(beds ? *beds + 1 : 0)
                    << QStringList(extras.begin(), extras.end()).join(u' ');
        }
    }
    for (const int age : stay->pricedStay().agesOfChildren)
        details << QString::number(age);
    // Sorted before the property and days are added, so that the order of the rooms doesn't matter
    // and the last three lines keep their places.
    rooms.sort(Qt::CaseInsensitive);
    rooms << QString::number(orEmpty(stay->hotel()).hotel_id) << stay->checkin().toString(Qt::ISODate)
          << stay->checkout().toString(Qt::ISODate);
    // Folded, so that "Ann Lee" and "ann lee" give the same order.
    return {.name = rooms.join(u'\n').toCaseFolded(),
            .contents = details.join(u'\n').toCaseFolded(),
            .isOrder = true,
            .user = RequestIdentity::current().userID};
}
