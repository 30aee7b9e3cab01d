#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Core/DataModel/Policies/HotelPolicy.h"
#include "Core/DataModel/Policies/RZRoomCancellationInfo.h"
#include "Core/DataModel/Prices/DealsProtocol.h"
#include "Core/DataModel/Prices/Price.h"
#include "Core/DataModel/Rooms/BookedRoomAddon.h"
#include "Core/DataModel/Rooms/RZRoomFacility.h"
#include "Core/DataModel/Rooms/RoomAddon.h"
#include "Core/DataModel/Rooms/RoomBedConfiguration.h"

#include <QStringList>

// An offer: a room type for the searched stay, with a price and conditions. A value type that lists share as const.
// Methods about selected rooms use the reservation in progress.
class RZRoomBlock : public DealsProtocol
{
public:
    qint64 hotelId = 0;
    QString roomId; // of the type of room, which may have several offers
    QString blockId;
    QString name;                // with the conditions
    QString nameWithoutPolicies; // of the type of room
    QString roomDescription;
    QStringList facilities;
    std::vector<RZRoomFacility> roomFacilities; // highlights
    std::vector<PhotoURL> picture60URLs;
    std::vector<PhotoURL> pictureFullURLs; // the same photos, larger
    QString roomUrgencyMessageServer;
    bool isRecommended = false;
    bool haveBlockText = false;

    std::vector<Price> incrementalPrice; // for 1, 2, ... rooms, up to the number available
    std::vector<Price> noLumaroIncrementalPrice;
    CurrencyCode currencyCode;
    double averagePrice = 0;
    double givenRackRate = 0; // see rackRate()
    double noLumaroMinRate = 0;
    qint64 bonusPoints = 0;

    int maxPersons = 0;  // in one room
    int maxChildren = 0; // who stay free
    int maxChildAge = 0;
    bool refundable = false;
    QDateTime refundableUntil;
    std::vector<RZRoomCancellationInfo> cancellationInfos;
    bool breakfastIncluded = false;
    QString mealPlan;
    bool isDepositRequired = false;
    bool isDomesticRate = false;
    bool hasSpecialConditions = false;
    int smokingPreferenceAllowed = 0; // 0 non-smoking, 1 smoking, 2 as the guest prefers
    bool extraBedAvailable = false;
    bool justBooked = false;
    bool matchesFilters = false;
    double surface = 0; // in square metres

    std::vector<RoomAddon> possibleAddons;
    std::vector<BookedRoomAddon> bookedRoomAddons; // of a reservation that was made
    std::vector<RoomBedConfiguration> bedConfigurations;
    QStringList bedTypes; // "twin", "double" or "other"; empty if the server doesn't say

    // One per type; custom policies are unique by title.
    const std::vector<HotelPolicy> &policies() const { return policies_; }
    void addPolicy(const HotelPolicy &policy);
    bool alreadyContainsPolicy(const HotelPolicy &policy) const;
    const HotelPolicy *policyForType(HotelPolicyType type) const;
    const HotelPolicy *customPolicyForTitle(const QString &title) const;
    QString policiesDescription() const; // HTML

    const RoomAddon *addonForType(int type) const;

    // For that many rooms, excluding cancelled ones; -1 if there is no price.
    double totalPriceForNumberOfRooms(int number) const;
    double basePrice() const { return incrementalPrice.empty() ? 0 : incrementalPrice.front().amount; }
    // The price that the reservation in progress uses.
    const Price *priceDetails() const;

    // The undiscounted price; 0 if unknown.
    double rackRate() const;
    bool rackRatePresentAndLargerThanPrice() const;
    int rackRateSavingPercentage() const;
    double lumaroRateSavings() const;
    int lumaroRateSavingsPercentage() const;
    // Loyalty offers without a rack rate use the public price instead.
    static void setUseNoLumaroMinRate(bool use);

    QString includeText() const;
    QString includedChargesText() const;
    QString excludedChargesText() const;
    QString localizedSmokingPreference() const;

    bool roomHasUrgency() const { return incrementalPrice.size() < 6; }
    QString roomUrgencyMessage() const;
    QString urgencyMessageIncludingSelection() const; // null while many are left

    // Offers that fit all guests come first, then by price.
    std::partial_ordering compare(const RZRoomBlock &other) const;
    std::partial_ordering compareByPrice(const RZRoomBlock &other) const { return basePrice() <=> other.basePrice(); }

    friend bool operator==(const RZRoomBlock &, const RZRoomBlock &) = default;

private:
    std::vector<HotelPolicy> policies_;
};

using RZRoomBlocks = std::vector<std::shared_ptr<const RZRoomBlock>>;

// The charges that every one of the offers has.
std::vector<PriceExtraCharge> commonExtraChargesAmongRoomBlocks(const RZRoomBlocks &rooms);
