/*
 * Implements an offer's policies, prices, savings, texts and sorting. Element n - 1 of
 * incrementalPrice is the price for n rooms, and its size is the number of rooms available.
 * Several methods ask the reservation in progress for its booked or cancelled rooms or its adults,
 * so their results change with the selection although the offer itself doesn't. The savings build
 * on each other: the rack rate may be replaced by the public rate, is then compared with the base
 * price, and only then becomes a percentage.
 */
#include "Core/DataModel/Rooms/RZRoomBlock.h"

#include "Core/DataModel/Rooms/RZNumberOfRoomsFormatter.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "FoundationExtensions/Sequences.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Singletons.h"

#include <cmath>

// Custom policies share a type, so their titles tell them apart. For others the type is enough,
// and differing texts don't matter.
static bool isSamePolicy(const HotelPolicy &first, const HotelPolicy &second)
{
    return first.policyType() == second.policyType() && first.isCustom() == second.isCustom()
        && (!first.isCustom() || first.customTitle == second.customTitle);
}

// The result points into the container, so it is valid only until that changes. For a policy, that
// is the next addPolicy().
template <class Elements, class Test>
static auto *findIf(const Elements &elements, Test test)
{
    const auto found = std::ranges::find_if(elements, test);
    return found == elements.end() ? nullptr : &*found;
}

void RZRoomBlock::addPolicy(const HotelPolicy &policy)
{
    if (policy.policyType() == HotelPolicyType::Unknown)
        return;
    // The new policy replaces its equal and goes to the end: adding a new A to A, B gives B, A.
    std::erase_if(policies_, [&](const HotelPolicy &earlier) { return isSamePolicy(earlier, policy); });
    policies_.push_back(policy);
}

bool RZRoomBlock::alreadyContainsPolicy(const HotelPolicy &policy) const
{
    return findIf(policies_, [&](const HotelPolicy &earlier) { return isSamePolicy(earlier, policy); });
}

const HotelPolicy *RZRoomBlock::policyForType(HotelPolicyType type) const
{
    return findIf(policies_,
                  [type](const HotelPolicy &policy) { return !policy.isCustom() && policy.policyType() == type; });
}

const HotelPolicy *RZRoomBlock::customPolicyForTitle(const QString &title) const
{
    return findIf(policies_,
                  [&title](const HotelPolicy &policy) { return policy.isCustom() && policy.customTitle == title; });
}

QString RZRoomBlock::policiesDescription() const
{
    QString html;
    for (const HotelPolicy &policy : policies_) {
        const bool isMealPlan = policy.policyType() == HotelPolicyType::MealPlan;
        // The offer's own meal plan takes precedence over the text of the policy.
        const QString text = isMealPlan && !mealPlan.isEmpty() ? mealPlan : policy.text;
        if (text.isEmpty())
            continue;
        // Titles and texts are plain text, so they are escaped before they go between the tags.
        html += "<p><b>" + policy.localizedTitleString().toHtmlEscaped() + "</b><br />"
            + stringByRemovingDoubleSpaces(text).toHtmlEscaped() + "</p>";
        // This sentence depends on the policy's text: without one, the loop has already moved on.
        if (policy.policyType() == HotelPolicyType::Children)
            html += "<p>" + translatedStringForTag("extra_beds_addition").toHtmlEscaped() + "</p>";
    }
    return html;
}

const RoomAddon *RZRoomBlock::addonForType(int type) const
{
    return findIf(possibleAddons, [type](const RoomAddon &addon) { return addon.type == type; });
}

static const Price &priceOfRooms(const std::vector<Price> &prices, int number)
{
    // The list must not be empty, as clamp needs an upper bound of at least 1. With three prices,
    // 0 rooms gives the first and 5 gives the third.
    return prices[size_t(std::clamp(number, 1, int(prices.size()))) - 1];
}

double RZRoomBlock::totalPriceForNumberOfRooms(int number) const
{
    if (incrementalPrice.empty())
        return -1;
    // The number is capped before cancelled rooms come off. With 4 prices, 6 rooms of which 1 is
    // cancelled use the price for 3.
    const int left = std::min(number, int(incrementalPrice.size()));
    return priceOfRooms(incrementalPrice, left - ReservationInProgress::current().cancelledCountForRoom(*this)).amount;
}

const Price *RZRoomBlock::priceDetails() const
{
    // The pointer refers to an element of incrementalPrice and is valid until that list changes.
    // While no room is selected, it is the price for one.
    if (incrementalPrice.empty())
        return nullptr;
    return &priceOfRooms(incrementalPrice, ReservationInProgress::current().bookedCountForRoom(*this));
}

static bool &isNoLumaroMinRateUsed()
{
    return singleton([] { return false; });
}

void RZRoomBlock::setUseNoLumaroMinRate(bool use)
{
    isNoLumaroMinRateUsed() = use;
}

double RZRoomBlock::rackRate() const
{
    // A given rack rate wins. The public rate steps in only for a loyalty offer, with the setting
    // on and the public rate known.
    const bool isReplaced = isNoLumaroMinRateUsed() && isLumaroDeal && givenRackRate <= 0 && noLumaroMinRate > 0;
    return isReplaced ? noLumaroMinRate : givenRackRate;
}

bool RZRoomBlock::rackRatePresentAndLargerThanPrice() const
{
    // Without prices basePrice() is 0, which would be below every known rack rate.
    return !incrementalPrice.empty() && basePrice() < rackRate();
}

// Prices are whole amounts, so a discount of 10% can be 10.2% of the price.
static int percentage(double part, double whole)
{
    // The whole must not be 0, which callers check first. A part of 15 in 120 is 12.5%, which
    // rounds to 13.
    return int(std::round(part * 100 / whole));
}

int RZRoomBlock::rackRateSavingPercentage() const
{
    // A rack rate of 150 and a price of 120 give 30 of 150, or 20%.
    return rackRatePresentAndLargerThanPrice() ? percentage(rackRate() - basePrice(), rackRate()) : 0;
}

double RZRoomBlock::lumaroRateSavings() const
{
    // This is negative when the offer costs more than the public rate, so the percentage is
    // computed only for savings above 0.
    return isLumaroDeal && noLumaroMinRate > 0 && !incrementalPrice.empty() ? noLumaroMinRate - basePrice() : 0;
}

int RZRoomBlock::lumaroRateSavingsPercentage() const
{
    return lumaroRateSavings() > 0 ? percentage(lumaroRateSavings(), noLumaroMinRate) : 0;
}

static QString chargesText(const HotelPolicy *policy, const LocalizedString<QString> &sentence)
{
    // A missing policy and a blank text both give an empty result, so no sentence appears without
    // its charges.
    const QString charges = policy ? policy->text.trimmed() : QString();
    return charges.isEmpty() ? QString() : sentence(charges);
}

QString RZRoomBlock::includeText() const
{
    // Trimming removes the line break when either part is empty.
    return (includedChargesText() + '\n' + excludedChargesText()).trimmed();
}

QString RZRoomBlock::includedChargesText() const
{
    return chargesText(policyForType(HotelPolicyType::SummaryIncluded), localizedIncluded);
}

QString RZRoomBlock::excludedChargesText() const
{
    return chargesText(policyForType(HotelPolicyType::SummaryExcluded), localizedExcluded);
}

QString RZRoomBlock::localizedSmokingPreference() const
{
    switch (smokingPreferenceAllowed) {
    case 0: return translatedStringForTag("non_smoking_only");
    case 1: return translatedStringForTag("smoking_only");
    case 2: return translatedStringForTag("prefer_smoking");
    default: return {};
    }
}

QString RZRoomBlock::roomUrgencyMessage() const
{
    return RZNumberOfRoomsFormatter::localizedStringForNumberOfRooms(int(incrementalPrice.size()));
}

QString RZRoomBlock::urgencyMessageIncludingSelection() const
{
    // Selected rooms no longer count as left. With 7 available, selecting 2 leaves 5 and shows a
    // message, while 8 available would leave 6 and show none.
    const int left = int(incrementalPrice.size()) - ReservationInProgress::current().bookedCountForRoom(*this);
    return left > 5 ? QString() : RZNumberOfRoomsFormatter::localizedStringForNumberOfRooms(left);
}

std::partial_ordering RZRoomBlock::compare(const RZRoomBlock &other) const
{
    const ReservationInProgress &reservation = ReservationInProgress::current();
    const int adults = reservation.adultsCount();
    const bool isTooSmall = maxPersons < adults;
    // If just one of the two is too small for all adults, it sorts last whatever it costs.
    // Otherwise the price decides.
    if (isTooSmall != (other.maxPersons < adults))
        return isTooSmall ? std::partial_ordering::greater : std::partial_ordering::less;
    // Each offer is priced for its own selected number. For an unselected one that is 0, which the
    // lookup turns into the price for one room.
    return totalPriceForNumberOfRooms(reservation.bookedCountForRoom(*this))
        <=> other.totalPriceForNumberOfRooms(reservation.bookedCountForRoom(other));
}

std::vector<PriceExtraCharge> commonExtraChargesAmongRoomBlocks(const RZRoomBlocks &rooms)
{
    // An offer without a price has no charges, so a single one makes the common list empty.
    const auto chargesOf = [](const std::shared_ptr<const RZRoomBlock> &room) {
        const Price *price = room->priceDetails();
        return price ? price->extraCharges : std::vector<PriceExtraCharge>();
    };
    if (rooms.empty())
        return {};
    // The result keeps the order and values of the first offer's charges, since the others are
    // only searched for a match.
    return filtered(chargesOf(rooms.front()), [&](const PriceExtraCharge &charge) {
        return std::ranges::all_of(rooms, [&](const auto &room) {
            return std::ranges::any_of(chargesOf(room), [&](const PriceExtraCharge &other) {
                return charge.isEqualWithoutConsideringPercentageTotalTo(other);
            });
        });
    });
}
