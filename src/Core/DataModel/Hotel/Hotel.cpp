/*
 * Keeps a hotel's room offers tied to the stay and session they were loaded for, and tells
 * observers when rooms or card rules change. The accessors return empty lists once the current
 * stay differs from the recorded one, so old prices don't show. Call setOfferedStay() before
 * setRooms(), because a new stay discards the rooms already held.
 */
#include "Core/DataModel/Hotel/Hotel.h"

#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

Hotel::Hotel() : excludeHardcodedCreditCardsExperimentRunning(trackVariant("exclude_hardcoded_credit_cards") == 1) {}

std::shared_ptr<Hotel> Hotel::copy() const
{
    const auto copy = std::make_shared<Hotel>();
    // Only the HotelSummary part is assigned; what Hotel itself declares keeps the values that its
    // constructor gives.
    static_cast<HotelSummary &>(*copy) = *this;
    return copy;
}

const RZRoomBlocks &Hotel::rooms() const
{
    // A static empty list lets the function return a reference that stays valid.
    static const RZRoomBlocks none;
    return rooms_ && !soldout && isOfferedForCurrentStay() ? *rooms_ : none;
}

const std::vector<RZRoomRecommendation> &Hotel::roomRecommendations() const
{
    static const std::vector<RZRoomRecommendation> none;
    return isOfferedForCurrentStay() ? loadedRoomRecommendations : none;
}

bool Hotel::isOfferedForCurrentStay() const
{
    // A hotel with no recorded stay counts as offered for the current one.
    return !offeredStay_ || *offeredStay_ == ReservationInProgress::current().pricedStay();
}

bool Hotel::areOffersOutdated() const
{
    // A session that is no longer current makes offers outdated, yet rooms() still returns them
    // while the stay matches.
    return !isOfferedForCurrentStay() || (offeredIn_ && !offeredIn_->isCurrent());
}

void Hotel::setOfferedStay(const PricedStay &stay, const AccountSession &session)
{
    // The session is renewed even for an unchanged stay, whose rooms are kept.
    offeredIn_ = session;
    if (offeredStay_ == stay)
        return;
    offeredStay_ = stay;
    rooms_.reset();
    loadedRoomRecommendations.clear();
}

void Hotel::setRooms(RZRoomBlocks rooms)
{
    // Rooms are held by pointer, so their contents are compared; the pointers must not be null.
    const auto isSame = [](const auto &room, const auto &other) { return *room == *other; };
    const bool isNew = !rooms_ || !std::ranges::equal(*rooms_, rooms, isSame);
    rooms_ = std::move(rooms);
    // A code already set is kept, otherwise the first room with one supplies it: rooms in EUR and
    // then USD give EUR.
    for (const auto &room : *rooms_)
        currencyCode = currencyCode ? currencyCode : room->currencyCode;
    if (isNew)
        NotificationCenter::post(HotelDidChangeRoomsNotification, this);
}

void Hotel::changeCardRule(bool &rule, bool value)
{
    if (rule == value)
        return;
    rule = value;
    // Most hotels are filled on a background thread, before they have observers.
    if (auto self = weak_from_this().lock()) {
        // The captured pointer keeps the hotel alive until the main queue runs this. A hotel not
        // owned by a shared_ptr posts nothing.
        DispatchQueue::main().async(
            [self] { NotificationCenter::post(HotelDidChangeCreditCardRequiredNotification, self.get()); });
    }
}

bool Hotel::isHotelLikeAccomodation() const
{
    static const std::set<qint64> types{14, 19, 204, 205};
    return type && types.contains(type->ID());
}

bool Hotel::usesLanguageOfUser() const
{
    const QString user = ResvanaI18N::currentLanguageCode().baseLanguage();
    // Without the first test, an unknown user language would match a hotel whose language is
    // empty.
    return !user.isEmpty() && language.compare(user, Qt::CaseInsensitive) == 0;
}

bool Hotel::speaksLanguage(const LanguageCode &language, bool ignoringDialects) const
{
    return std::ranges::any_of(spokenLanguages, [&](const LanguageCode &spoken) {
        return ignoringDialects ? spoken.isEqualIgnoringDialects(language) : spoken == language;
    });
}

bool Hotel::isTestHotel() const
{
    return isTestHotel_ || isATestHotel(hotel_id);
}

void Hotel::clean()
{
    bestReview = nullptr;
    reviews.clear();
    loadedRoomRecommendations.clear();
    descriptions.clear();
    rooms_.reset();
    // Posted last, so that observers find the rooms already gone. The recorded stay is not reset.
    NotificationCenter::post(HotelDidChangeRoomsNotification, this);
}
