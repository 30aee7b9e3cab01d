/*
 * Groups a reservation's rooms into the entries that a confirmation lists, each with its guests,
 * policies, charges and total. There are two sources: room reservations, grouped by offer and
 * cancellation, or room blocks, where the rooms still held form one group and each cancelled room
 * stands alone. Both paths share the helpers that merge charges, drop repeated descriptions and
 * add extras. The builders read the first room of a group without a check, so a group must never
 * be empty.
 */
#include "Core/Confirmation/Details/ConfirmedRooms.h"

#include "Core/Confirmation/Summary/PriceSummary.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

namespace {

using Charges = std::vector<PriceExtraCharge>;

// Takes a lookup function because blocks and room reservations find their policies through
// different methods. The order of the types in the loop is the order of the result.
std::vector<HotelPolicy> shownPolicies(const std::function<const HotelPolicy *(HotelPolicyType)> &policyOfType)
{
    std::vector<HotelPolicy> policies;
    for (const auto type : {HotelPolicyType::MealPlan, HotelPolicyType::Cancellation, HotelPolicyType::Prepay}) {
        if (const HotelPolicy *policy = policyOfType(type); policy && !policy->text.isEmpty())
            policies.push_back(*policy);
    }
    return policies;
}

// Amounts per room add up. Rates per person and percentages hold for any number of rooms.
void addChargesOfRoom(Charges &all, const Charges &added)
{
    using enum PriceExtraCharge::PriceMode;
    for (const PriceExtraCharge &charge : added) {
        // Two rooms with a fee of 30 per stay become one charge of 60. A rate per person is
        // appended once for each room instead, and describeCharges() then keeps equal texts only
        // once.
        const bool addsUp = charge.priceMode == PerStay || charge.priceMode == PerNight;
        // An included and an excluded charge of the same name stay apart, because they end up in
        // different lists.
        const auto same = std::ranges::find_if(all, [&](const PriceExtraCharge &each) {
            return addsUp && each.name == charge.name && each.priceMode == charge.priceMode
                && each.isExcluded == charge.isExcluded;
        });
        if (same == all.end())
            all.push_back(charge);
        else
            same->baseAmount += charge.baseAmount;
    }
}

void describeCharges(ConfirmedRooms &rooms, const Charges &charges)
{
    for (const PriceExtraCharge &charge : charges) {
        QStringList &texts = charge.isExcluded ? rooms.excludedCharges : rooms.includedCharges;
        if (const QString text = charge.localizedDescription(); !text.isEmpty() && !texts.contains(text))
            texts << text;
    }
}

// Rooms of one offer can have different beds.
QString joinedOnce(QStringList descriptions)
{
    descriptions.removeAll(QString());
    descriptions.removeDuplicates();
    return descriptions.join(u'\n');
}

// The extras of cancelled rooms aren't listed.
void addExtras(ConfirmedRooms &rooms, const RZRoomBlock &block)
{
    if (rooms.isCancelled)
        return;
    for (const BookedRoomAddon &addon : block.bookedRoomAddons)
        rooms.choices << addon.priceText();
}

ConfirmedRooms roomsOfBlock(const RZCompletedResvana &resvana, const RZRoomBlock &block,
                            const std::vector<size_t> &indexes)
{
    // The indexes must be valid for this list. roomsByBlock() takes them from the same call for
    // the same block.
    const auto instances = resvana.bookedRoomInstancesForRoom(block);
    const std::vector<Price> &prices = block.incrementalPrice;
    ConfirmedRooms rooms;
    rooms.name = block.name;
    rooms.count = int(indexes.size());
    // The first index speaks for the whole group, since roomsByBlock() doesn't mix cancelled and
    // held rooms.
    rooms.isCancelled = instances[indexes.front()].cancelled;
    rooms.policies = shownPolicies([&](HotelPolicyType type) { return block.policyForType(type); });
    QStringList descriptions;
    for (const size_t index : indexes) {
        rooms.guestNames << instances[index].guestName;
        descriptions << resvana.descriptionOfRoom(block, index);
    }
    rooms.guestNames.removeAll(QString());
    rooms.description = joinedOnce(descriptions);
    addExtras(rooms, block);
    // The indexes ascend, so the last is the highest. If there is no price for it, the group keeps
    // an unset total and lists no charges, rather than showing a sum that lacks a room.
    if (indexes.back() >= prices.size())
        return rooms;

    Charges charges;
    rooms.total = 0;
    for (const size_t index : indexes) {
        *rooms.total += *priceOfRoomAtIndex(block, index);
        addChargesOfRoom(charges, prices[index].extraCharges);
    }
    // Like its prices, the charges of an offer are cumulative. A stored record has those of each room.
    const bool isStored = !resvana.roomReservations.empty();
    // With three held rooms and no stored record, entry 2 already covers the charges of all three,
    // so adding up entries 0 to 2 would count some of them repeatedly.
    describeCharges(rooms, isStored ? charges : prices[indexes.size() - 1].extraCharges);
    return rooms;
}

std::vector<ConfirmedRooms> roomsByBlock(const RZCompletedResvana &resvana)
{
    std::vector<ConfirmedRooms> groups;
    for (const auto &block : resvana.roomBlocks()) {
        const auto instances = resvana.bookedRoomInstancesForRoom(*block);
        std::vector<size_t> held;
        for (size_t index = 0; index < instances.size(); ++index) {
            // Cancelled rooms are added as they are met, so they come before the group of held
            // rooms of their block.
            if (instances[index].cancelled)
                groups.push_back(roomsOfBlock(resvana, *block, {index}));
            else
                held.push_back(index);
        }
        if (!held.empty())
            groups.push_back(roomsOfBlock(resvana, *block, held));
    }
    return groups;
}

ConfirmedRooms roomsOfReservations(const RZCompletedResvana &resvana,
                                   const std::vector<const RZRoomReservation *> &reservations)
{
    const RZRoomReservation &first = *reservations.front();
    ConfirmedRooms rooms;
    rooms.name = first.name;
    rooms.count = int(reservations.size());
    // groupKey() keeps cancelled rooms apart, so the first one's cancel date speaks for all.
    rooms.isCancelled = !first.cancelDate.isEmpty();
    rooms.policies = shownPolicies([&](HotelPolicyType type) { return first.hotelPolicyForHotelPolicyType(type); });
    // Unlike in roomsOfBlock(), the total is always set, because each room reservation carries its
    // own price.
    rooms.total = 0;
    Charges charges;
    QStringList descriptions;
    for (const RZRoomReservation *room : reservations) {
        rooms.guestNames << room->guestName;
        descriptions << room->roomDescription;
        *rooms.total += room->price;
        addChargesOfRoom(charges, room->extraCharges);
    }
    rooms.guestNames.removeAll(QString());
    describeCharges(rooms, charges);
    rooms.description = joinedOnce(descriptions);
    for (const auto &block : resvana.roomBlocks()) {
        // Either id is enough for a match. The loop doesn't stop at the first one, so several
        // matching blocks would each add their extras.
        if (block->blockId == first.blockId || block->blockId == first.roomId)
            addExtras(rooms, *block);
    }
    return rooms;
}

QString groupKey(const RZRoomReservation &room)
{
    // Without a block id, the room id and the policy group stand for the offer: "12" and "3" give
    // "12_3". If the room is cancelled, the key becomes "12_3_cancelled", which puts it in a group
    // of its own.
    const QString offer = room.blockId.isEmpty() ? room.roomId + u'_' + room.policyGroupInstanceId : room.blockId;
    return room.cancelDate.isEmpty() ? offer : offer + "_cancelled";
}

std::vector<ConfirmedRooms> roomsByReservation(const RZCompletedResvana &resvana)
{
    QStringList keys; // in the server's order
    // The pointers borrow the rooms from the reservation and are used only during this call. A
    // QHash has no dependable order, which is why the keys are also kept in a list.
    QHash<QString, std::vector<const RZRoomReservation *>> reservations;
    for (const auto &room : resvana.roomReservations) {
        keys << groupKey(*room);
        reservations[keys.back()].push_back(room.get());
    }
    // Leaves the first occurrence of each key, so rooms of the offers A, B and A come out as A
    // with two rooms, then B.
    keys.removeDuplicates();
    std::vector<ConfirmedRooms> groups;
    for (const QString &key : keys)
        groups.push_back(roomsOfReservations(resvana, reservations[key]));
    return groups;
}

} // namespace

QString ConfirmedRooms::title() const
{
    const QString counted = count > 1 ? QString::number(count) + "x " + name : name;
    return isCancelled ? translatedStringForTag("cancelled") + u' ' + counted : counted;
}

QString ConfirmedRooms::guestNamesTitle() const
{
    // Any number of names but one, including none, takes the plural title.
    return translatedStringForTag(guestNames.size() == 1 ? "guest_name_details"_tag
                                                         : "guest_names_confirmation_summary"_tag);
}

std::vector<ConfirmedRooms> confirmedRooms(const RZCompletedResvana &resvana)
{
    // A reservation that was just made has no room reservations until it is downloaded.
    const bool groupsReservations = trackVariant(tagForDevice("pbss_confirmation_room_policy_fix")) != 0;
    // The control variant groups by block even if there are room reservations, which is why
    // roomsOfBlock() has to handle stored records too.
    return groupsReservations && !resvana.roomReservations.empty() ? roomsByReservation(resvana)
                                                                   : roomsByBlock(resvana);
}
