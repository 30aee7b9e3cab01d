/*
 * Holds the reservation being made: the search, the hotel, the chosen rooms, the guest's data and
 * the payment details. Changes to the search are made on a copy and go through setSearchOptions(),
 * which swaps it in and drops the chosen rooms if the priced stay differs. Changes to the number
 * of rooms end in selectionDidChange(), which collects the chosen blocks, spreads the adults over
 * them, resets the price breakdown and notifies observers. New prices then arrive through
 * updatePriceBreakdownResults().
 */
#include "Core/DataModel/Reservation/Resvana.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <numeric>

static std::shared_ptr<Resvana> &sharedResvana()
{
    // Starts as null and is filled by currentResvana() on first use, so code that reads the slot
    // directly has to expect null.
    return singleton([] { return std::shared_ptr<Resvana>(); });
}

// What the user asks of one property for one stay.
static void forgetWishes(Resvana &stay)
{
    stay.guestDetails.comments.reset();
    stay.hourOfArrival = 0;
    stay.requestInvoice = false;
    stay.requestPreTripEmail = false;
    stay.wantsTravelGuide = true;
}

// The next user must neither see nor send these.
static void forgetUser(Resvana &stay)
{
    forgetWishes(stay);
    stay.guestDetails = {};
    stay.searchTerm = {};
    stay.bonusProviderId.clear();
    stay.bonusProviderUserId.clear();
    for (const auto &block : stay.roomBlocks()) {
        // The lookup gives null past the last chosen room, which ends the loop.
        for (size_t index = 0; BookedRoomInstance *room = stay.bookedRoomInstanceForRoom(*block, index); ++index) {
            room->guestName.clear();
            room->guestEmail.clear();
        }
    }
}

// The reference is to the shared slot itself, so it shows the new object after a replacement. Copy
// the pointer to hold on to the present reservation.
const std::shared_ptr<Resvana> &Resvana::currentResvana()
{
    if (!sharedResvana()) {
        sharedResvana() = std::make_shared<Resvana>();
        plugIn(sharedResvana());
    }
    return sharedResvana();
}

void Resvana::setCurrentResvana(std::shared_ptr<Resvana> reservation)
{
    std::shared_ptr<Resvana> &current = sharedResvana();
    if (reservation == current)
        return;
    if (current)
        current->clearBookedCountForAllRooms();
    current = std::move(reservation);
    plugIn(current);
    NotificationCenter::post(RZResvanaObjectWasResetNotification, current.get());
}

void Resvana::resetResvana()
{
    const std::shared_ptr<Resvana> old = sharedResvana();
    if (!old)
        return;
    const auto next = std::make_shared<Resvana>();
    // Both objects can share the options, because they are const and a change swaps in a new
    // object. Hotel, rooms and guest details are not carried over.
    next->searchOptions_ = old->searchOptions_;
    next->isDefaultCheckin_ = old->isDefaultCheckin_;
    next->isDefaultDestination_ = old->isDefaultDestination_;
    next->searchLocation_ = old->searchLocation_;
    next->resultsCenter = old->resultsCenter;
    next->termsOfFilters = old->termsOfFilters;
    dropPastCheckin(*next);
    setCurrentResvana(next);
}

// Two of the three handlers capture this, so the subscriptions are members and belong to the
// object's lifetime. A change of language translates the destination, the end of a session wipes
// the confirmed email address, and a change of user clears personal data before the search is
// changed and observers hear of it.
Resvana::Resvana()
    : languageChanges_(ResvanaI18N::shared()->observe("instance", [this] { translateDestination(); })),
      sessionEnd_(AccountSession::onEnd([](auto) { RZGuestDetails::setVerifiedEmail({}); })),
      userChange_(AccountSession::onUserChange([this] {
          forgetUser(*this);
          changeSearch([](RZSearchOptions &search) {
              search.setTravelPurpose(TravelPurpose::NotGiven);
              search.setInferredTravelPurpose(TravelPurpose::NotGiven);
          });
      }))
{
}

const Fields &Resvana::fields() const
{
    // Destination, dates and nights are part of the search options and so name them as their
    // dependency; setSearchOptions() announces that one name.
    static const Fields table = Object::fields().with({
        derived("searchOptions", &Resvana::searchOptions),
        property("destination", &Resvana::destination, &Resvana::setDestination, {"searchOptions"}),
        property("checkin", &Resvana::checkin, &Resvana::setCheckin, {"searchOptions"}),
        property("checkout", &Resvana::checkout, &Resvana::setCheckout, {"searchOptions"}),
        property("numberOfNights", &Resvana::numberOfNights, &Resvana::setNumberOfNights, {"searchOptions"}),
        field("isDefaultDestination", &Resvana::isDefaultDestination_),
        field("searchLocation", &Resvana::searchLocation_),
        property("hotel", &Resvana::hotel, &Resvana::setHotel),
    });
    return table;
}

void Resvana::setSearchOptions(RZSearchOptions search)
{
    if (search.checkin() > maxCheckinDate())
        search.setCheckin(maxCheckinDate());
    if (search.checkout() > maxCheckoutDate())
        search.setCheckout(maxCheckoutDate());
    // Compares with the check-in being replaced, so it must run before the swap. Changing only the
    // guests keeps the flag, a moved or capped check-in drops it, and nothing here can turn it on.
    isDefaultCheckin_ = isDefaultCheckin_ && search.checkin() == checkin();
    const PricedStay before = pricedStay();
    willChange("searchOptions");
    searchOptions_ = std::make_shared<const RZSearchOptions>(std::move(search));
    didChange("searchOptions");
    // Compared with the value taken before the swap. Rooms cut earlier matter even if none is
    // left, because clearing also resets that mark.
    if (pricedStay() != before) {
        forgetWishes(*this);
        // The chosen rooms have the prices of one stay.
        if (hasLostRooms_ || !bookedRoomInstancesForBlockIds_.empty())
            clearBookedCountForAllRooms();
    }
    NotificationCenter::post(RZResvanaObjectWasChangedNotification, this);
}

template <class Change>
void Resvana::changeSearch(Change change)
{
    RZSearchOptions search = *searchOptions_;
    change(search);
    setSearchOptions(std::move(search));
}

void Resvana::setDates(QDate checkin, QDate checkout)
{
    // Comes before the early return, so that confirming the dates already set also ends the
    // default state.
    isDefaultCheckin_ = false;
    if (checkin == this->checkin() && checkout == this->checkout())
        return;
    changeSearch([&](RZSearchOptions &search) {
        search.setCheckin(checkin);
        search.setCheckout(checkout);
    });
}

void Resvana::setCheckin(QDate day)
{
    // Moves the stay as a whole: with 10 to 13 June set, a check-in on 20 June gives 20 to 23
    // June.
    setDates(day, day.addDays(numberOfNights()));
}

void Resvana::startToday()
{
    setCheckin(Calendar::today());
    // Must follow setCheckin(), which clears the flag by way of setDates().
    isDefaultCheckin_ = true;
}

void Resvana::setNumberOfNights(int count)
{
    if (count != numberOfNights())
        changeSearch([&](RZSearchOptions &search) { search.setNumberOfNights(count); });
}

void Resvana::setGuestInfo(const RZGuestInfo &guests)
{
    changeSearch([&](RZSearchOptions &search) { search.setGuestInfo(guests); });
}

void Resvana::setTravelPurpose(TravelPurpose purpose)
{
    if (purpose != searchOptions_->travelPurpose())
        changeSearch([&](RZSearchOptions &search) { search.setTravelPurpose(purpose); });
}

void Resvana::setDestination(const std::shared_ptr<const Location> &place)
{
    if (place == destination())
        return;
    changeSearch([&](RZSearchOptions &search) {
        // The radius belongs to a place, so it survives when another object stands for the same
        // one, as a translated copy can. The comparison needs the old destination and has to
        // precede setDestination().
        if (orEmpty(place).ufiWithType() != search.destinationUfi())
            search.setRadius(0);
        search.setDestination(place);
    });
}

void Resvana::setSearchLocation(const std::shared_ptr<const Location> &place)
{
    change("searchLocation", searchLocation_, place);
}

void Resvana::restoreSearch(const RZSearchOptions &earlier)
{
    // Stays false through the rest, as setSearchOptions() can only clear it. The radius and sort
    // order of the earlier search are dropped.
    isDefaultCheckin_ = false;
    RZSearchOptions search = earlier;
    search.setCheckin(possibleCheckin(search.checkin()));
    search.setRadius(0);
    search.setOrderBy({});
    setIsDefaultDestination(false);
    setSearchLocation(search.destination());
    setSearchOptions(std::move(search));
}

void Resvana::translateDestination()
{
    setDestination(translatedLocation(destination()));
    setSearchLocation(translatedLocation(searchLocation_));
}

void Resvana::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    if (hotel == hotel_)
        return;
    // Equal hotels can be different objects, for instance after a reload. This has to be worked
    // out before hotel_ is replaced.
    const bool isSameProperty = orEmpty(hotel) == orEmpty(hotel_);
    willChange("hotel");
    hotel_ = hotel;
    // Room changes of the previous hotel object must no longer reach this reservation.
    offerChanges_ = {};
    if (hotel) {
        offerChanges_ = NotificationCenter::observe(HotelDidChangeRoomsNotification, hotel.get(),
                                                    [this](const Notification &) { offersDidChange(); });
    }
    // Another property loses wishes, card and rooms. For the same one the selection is kept as far
    // as the new offers allow; even if nothing is cut, the blocks are collected again so that they
    // come from the new object.
    if (!isSameProperty) {
        forgetWishes(*this);
        creditCard = nullptr;
        clearBookedCountForAllRooms();
    } else if (cutSelectionToOffers())
        selectionDidChange();
    else
        collectRoomBlocks();
    didChange("hotel");
    NotificationCenter::post(RZResvanaObjectHotelChangedNotification, this);
}

void Resvana::offersDidChange()
{
    // selectionDidChange() collects the blocks and posts the notification itself, hence the
    // return.
    if (cutSelectionToOffers())
        return selectionDidChange();
    collectRoomBlocks();
    NotificationCenter::post(RZResvanaObjectRoomsChangedNotification, this);
}

// A property without offers is loading or sold out; the selection is kept until new offers arrive.
bool Resvana::cutSelectionToOffers()
{
    if (orEmpty(hotel_).rooms().empty())
        return false;
    bool isCut = false;
    for (auto &[blockId, rooms] : bookedRoomInstancesForBlockIds_) {
        // One price stands for each room that can be booked. With three chosen and two prices the
        // last room goes; a block that is no longer offered has no prices, shrinks to zero and is
        // erased below.
        const size_t offered = orEmpty(roomBlockWithId(*hotel_, blockId)).incrementalPrice.size();
        if (rooms.size() <= offered)
            continue;
        rooms.resize(offered);
        isCut = true;
    }
    std::erase_if(bookedRoomInstancesForBlockIds_, [](const auto &rooms) { return rooms.second.empty(); });
    // Accumulates over several cuts until clearBookedCountForAllRooms() resets it.
    hasLostRooms_ |= isCut;
    return isCut;
}

void Resvana::collectRoomBlocks()
{
    const RZRoomBlocks &offered = orEmpty(hotel_).rooms();
    // While the hotel has no offers, the earlier blocks are filtered instead, so the kept
    // selection still has its blocks.
    roomBlocks_ = filtered(offered.empty() ? roomBlocks_ : offered,
                           [this](const auto &room) { return bookedCountForRoom(*room) > 0; });
}

// Evenly over the rooms, with at least one in each.
static void distributeAdults(int adults, const RZRoomBlocks &offers,
                             std::map<QString, std::vector<BookedRoomInstance>> &bookedByOffer)
{
    struct Room
    {
        BookedRoomInstance *booked;
        int maxPersons;

        int guests() const { return booked->numberOfGuests; }
    };
    std::vector<Room> rooms;
    for (const auto &offer : offers) {
        // Pointers to these rooms stay valid because no list is resized before the function ends.
        // The blocks passed in have chosen rooms, so the lookup adds no empty entries.
        for (BookedRoomInstance &booked : bookedByOffer[offer->blockId]) {
            booked.numberOfGuests = std::min(1, offer->maxPersons);
            rooms.push_back({&booked, offer->maxPersons});
        }
    }
    // Each room already has one guest, and each further adult joins the emptiest room with space,
    // the first one on a tie. Five adults in rooms for two and four start as 1 and 1, then become
    // 2 and 1, 2 and 2, 2 and 3. Adults beyond the total capacity are left out.
    for (int waiting = adults - int(rooms.size()); waiting > 0; --waiting) {
        std::erase_if(rooms, [](const Room &room) { return room.guests() >= room.maxPersons; });
        if (rooms.empty())
            return;
        ++std::ranges::min_element(rooms, {}, &Room::guests)->booked->numberOfGuests;
    }
}

void Resvana::selectionDidChange()
{
    // The order matters: the adults are spread over the blocks collected here, and observers are
    // told once guests and prices are up to date.
    collectRoomBlocks();
    distributeAdults(adultsCount(), roomBlocks_, bookedRoomInstancesForBlockIds_);
    resetPriceBreakdown();
    NotificationCenter::post(RZResvanaObjectRoomsChangedNotification, this);
}

int Resvana::bookedCountForRoom(const RZRoomBlock &room) const
{
    return int(bookedRoomInstancesForRoom(room).size());
}

void Resvana::setBookedCount(int count, const RZRoomBlock &room)
{
    defaultRoomBlockRecommendationsChanged_ = true;
    // Zero up to the number of prices is accepted. The selection is keyed by block ID, so a block
    // without one cannot be chosen.
    const bool isOffered = count >= 0 && count <= int(room.incrementalPrice.size()) && !room.blockId.isEmpty();
    if (!isOffered || count == bookedCountForRoom(room))
        return;
    // Growing adds rooms with default form data and leaves the existing ones alone; shrinking
    // drops the last. The entry is erased at zero because an empty map means that nothing is
    // chosen.
    bookedRoomInstancesForBlockIds_[room.blockId].resize(size_t(count), anotherRoom(room));
    if (count == 0)
        bookedRoomInstancesForBlockIds_.erase(room.blockId);
    selectionDidChange();
}

BookedRoomInstance Resvana::anotherRoom(const RZRoomBlock &room) const
{
    // The guest count is provisional, as selectionDidChange() spreads the adults over all chosen
    // rooms afterwards.
    return {
        .roomBlockId = room.blockId,
        .numberOfGuests = std::min(adultsCount(), room.maxPersons),
        .preferredBedConfigurationIndex = defaultBedConfigurationIndexForRoom(room),
    };
}

void Resvana::clearBookedCountForAllRooms()
{
    defaultRoomBlockRecommendationsChanged_ = true;
    hasLostRooms_ = false;
    asksForRecommendedBeds = false;
    bookedRoomInstancesForBlockIds_.clear();
    selectionDidChange();
}

bool Resvana::isRoomAvaliable(const RZRoomBlock &room) const
{
    return bookedCountForRoom(room) < int(room.incrementalPrice.size());
}

// Several blocks can offer the same room, so their counts are added up.
int Resvana::totalRoomsBookedWithRoomId(const QString &roomId) const
{
    return std::accumulate(roomBlocks_.begin(), roomBlocks_.end(), 0, [&](int count, const auto &room) {
        return room->roomId == roomId ? count + bookedCountForRoom(*room) : count;
    });
}

int Resvana::cancelledCountForRoom(const RZRoomBlock &room) const
{
    return int(std::ranges::count(bookedRoomInstancesForRoom(room), true, &BookedRoomInstance::cancelled));
}

const std::vector<BookedRoomInstance> &Resvana::bookedRoomInstancesForRoom(const RZRoomBlock &room) const
{
    // Lets the method return a reference when nothing is chosen. A reference to a stored list must
    // not be kept across a change of the selection.
    static const std::vector<BookedRoomInstance> none;
    const auto rooms = bookedRoomInstancesForBlockIds_.find(room.blockId);
    return rooms == bookedRoomInstancesForBlockIds_.end() ? none : rooms->second;
}

BookedRoomInstance *Resvana::bookedRoomInstanceForRoom(const RZRoomBlock &room, size_t index)
{
    const auto rooms = bookedRoomInstancesForBlockIds_.find(room.blockId);
    const bool exists = rooms != bookedRoomInstancesForBlockIds_.end() && index < rooms->second.size();
    return exists ? &rooms->second[index] : nullptr;
}

std::vector<RoomAddon> Resvana::activeAddonsForRoom(const RZRoomBlock &room, size_t index) const
{
    const auto &rooms = bookedRoomInstancesForRoom(room);
    if (index >= rooms.size())
        return {};
    // Follows the order of the block's own add-ons and leaves out active identifiers that the
    // block does not have.
    return filtered(room.possibleAddons, [&active = rooms[index].activeAddonIdentifiers](const RoomAddon &addon) {
        return active.contains(addon.ID);
    });
}

void Resvana::setAddonActive(const QString &addon, bool isActive, const RZRoomBlock &room, size_t index)
{
    if (addon.isEmpty())
        return;
    if (BookedRoomInstance *chosen = bookedRoomInstanceForRoom(room, index)) {
        if (isActive)
            chosen->activeAddonIdentifiers.insert(addon);
        else
            chosen->activeAddonIdentifiers.erase(addon);
    }
    NotificationCenter::post(RZResvanaActiveAddonsDidChangeNotification, this);
}

void Resvana::setPreferredBedConfigurationIndexForAllInstancesOfRoom(std::optional<size_t> bedConfiguration,
                                                                     const RZRoomBlock &room)
{
    if (room.blockId.isEmpty())
        return;
    // Remembered for rooms that anotherRoom() makes later; the loop updates those already chosen.
    defaultPreferredBedConfigIndexForBlockIds_[room.blockId] = bedConfiguration;
    for (size_t index = 0; BookedRoomInstance *chosen = bookedRoomInstanceForRoom(room, index); ++index)
        chosen->preferredBedConfigurationIndex = bedConfiguration;
}

std::optional<size_t> Resvana::defaultBedConfigurationIndexForRoom(const RZRoomBlock &room) const
{
    const auto index = defaultPreferredBedConfigIndexForBlockIds_.find(room.blockId);
    return index == defaultPreferredBedConfigIndexForBlockIds_.end() ? std::nullopt : index->second;
}

void Resvana::resetDataAddedAtResvanaProcess()
{
    for (const auto &room : roomBlocks_) {
        for (size_t index = 0; BookedRoomInstance *booked = bookedRoomInstanceForRoom(*room, index); ++index) {
            BookedRoomInstance reset = anotherRoom(*room);
            const auto recommended = defaultRoomBlockRecommendations_.find(room->blockId);
            if (recommended != defaultRoomBlockRecommendations_.end() && index < recommended->second.size())
                reset.activateExtraBedsAndBabyCotsFromRecommendation(recommended->second[index]);
            // Recommended add-ons come back only if they are still active. With a bed and a cot
            // recommended and the cot switched off, just the bed remains; add-ons outside the
            // recommendation go.
            std::erase_if(reset.activeAddonIdentifiers,
                          [&](const QString &addon) { return !booked->activeAddonIdentifiers.contains(addon); });
            *booked = reset;
        }
    }
    selectionDidChange();
    guestDetails.comments.reset();
}

// Call it after the recommended rooms have been selected, since setBookedCount() marks the
// selection as changed.
void Resvana::setRecommendedRoomsForTracking(const Recommendations &recommendations)
{
    defaultRoomBlockRecommendations_ = recommendations;
    defaultRoomBlockRecommendationsChanged_ = false;
}

const RZDirectPaymentDetails *Resvana::directPaymentDetails() const
{
    return directPaymentDetails_ ? &*directPaymentDetails_ : nullptr;
}

void Resvana::updatePriceBreakdownResults(const std::optional<RZBookPriceBreakdown> &breakdown,
                                          const std::optional<RZDirectPaymentDetails> &payment)
{
    // Stored first, so that the zero entries go into the member and not into the caller's copy,
    // and before observers are told.
    priceBreakdown_ = breakdown;
    directPaymentDetails_ = payment;
    // The base variant checks whether we pay the property; the experiment checks the schedule itself.
    if (payment && (isPaymentScheduleClear() ? payment->hasPaymentSchedule() : orEmpty(hotel_).usesTransferByResvana))
        directPaymentDetails_->insertZeroDirectPaymentDetails();
    NotificationCenter::post(RZResvanaPriceBreakdownDidChangeNotification, this);
}

bool Resvana::shouldDisplayPaymentSchedule() const
{
    if (!directPaymentDetails_)
        return false;
    // Outside the experiment, a property that uses transfers shows the schedule even if the flag
    // is off.
    return directPaymentDetails_->shouldDisplaySchedule
        || (orEmpty(hotel_).usesTransferByResvana && !isPaymentScheduleClear());
}

qint64 Resvana::bonusPoints() const
{
    if (roomBlocks_.empty())
        return 0;
    // The total of the breakdown takes precedence; until it is there, the chosen blocks' own
    // points are used, with negative ones counted as zero.
    if (priceBreakdown_ && priceBreakdown_->total)
        return priceBreakdown_->total->bonusPoints;
    return std::accumulate(roomBlocks_.begin(), roomBlocks_.end(), qint64(0),
                           [](qint64 sum, const auto &room) { return sum + std::max<qint64>(room->bonusPoints, 0); });
}
