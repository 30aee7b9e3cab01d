#pragma once

#include "Core/DataModel/Hotel/HotelSummary.h"
#include "Core/DataModel/Policies/HotelPolicyGroup.h"
#include "Core/DataModel/Prices/DealsProtocol.h"
#include "Core/DataModel/Prices/RZBudget.h"
#include "Core/DataModel/Rooms/RZRoomRecommendation.h"
#include "Core/DataModel/Search/PricedStay.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Object.h"

#include <map>
#include <set>

class CreditCardType;
class HotelFacility;
class ReviewScoreBreakdown;
class RZHotelTransportOptions;
class RZHotelTransportPoint;
class ResvanaHome;
struct HotelReview;
struct RZPreferedMatchDetails;

// The sender is the hotel.
inline const QString HotelDidChangeRoomsNotification = QStringLiteral("HotelDidChangeRoomsNotification");
inline const QString HotelDidChangeCreditCardRequiredNotification =
    QStringLiteral("HotelDidChangeCreditCardRequiredNotification");
inline const QString HotelDidAddRequiredCreditCardNotification =
    QStringLiteral("HotelDidAddRequiredCreditCardNotification");

// A hotel or other accommodation, identified by its ID. Filled by the search, then by the hotel page's requests.
// Members hold server data; derived values are in sibling files such as HotelPrices.h. Main thread only once displayed.
class Hotel : public Object, public HotelSummary, public DealsProtocol
{
public:
    Hotel();
    std::shared_ptr<Hotel> copy() const;

    QString email;
    QString chainLogoURL;
    QList<LanguageCode> spokenLanguages;
    std::vector<qint64> districtIDs; // of all districts it belongs to
    std::shared_ptr<const ResvanaHome> resvanaHome;

    // Search ranking.
    int ranking = 0; // the most popular one has the lowest
    bool isExtendedResult = false;
    bool bestInDistrict = false, inCityCenter = false;
    bool hasBadgeHotelOfTheYear = false, hasBusinesBookersBadge = false;
    qint64 preferedMatchScore = 0; // how well it suits the user's preferences
    std::shared_ptr<const RZPreferedMatchDetails> preferedMatchDetails;
    QStringList searchTags; // of the searches that found it
    QVariantMap savedSearchTagsStats;
    QString savedReason; // why its page was opened
    std::shared_ptr<const RZHotelTransportOptions> transportOptions;
    std::shared_ptr<const RZHotelTransportPoint> transportPointNearest;

    // Prices from the search; see minPrice() in HotelPrices.h.
    std::optional<Price> searchedMinPrice;
    std::optional<PricedStay> searchedStay; // nullopt if the prices are for the stay in any case
    double fullPrice = 0;                   // without the discount
    double discountRate = 0;                // 0.25 for a quarter
    double rackRateFullPrice = 0, rackRatePrice = 0, rackRatePercentage = 0;
    std::optional<RZBudget> budget; // of the user's company
    qint64 bonusPoints = 0;
    QString priceWarning;

    // Availability from the search.
    bool soldout = false;
    bool breakfastIncluded = false, hasRefundable = false; // in some offer
    std::vector<int> mealPlans; // that some offer includes; each as in HotelPolicy::mealPlanVector
    bool offersTwinBeds = false, offersDoubleBeds = false;
    int checkinTodayUntilMinutes = 0; // remaining

    std::vector<PhotoURL> pictureHighResURLs;
    std::vector<PhotoURL> reviewPicture60URLs, reviewPictureFullURLs, reviewPictureHighResURLs; // taken by guests

    int locationReviewCount = 0, businessReviewCount = 0;
    float locationReviewScore = 0, businessReviewScore = 0;
    QString locationReviewWord, businessReviewScoreWord;
    std::optional<int> hotelFacilitiesReviewCount;
    std::optional<double> hotelFacilitiesRating;
    QString hotelFacilitiesRatingMessage;
    std::shared_ptr<const ReviewScoreBreakdown> reviewScoreBreakdown;
    std::vector<std::shared_ptr<const HotelReview>> reviews;
    std::shared_ptr<const HotelReview> bestReview;

    std::map<qint64, std::shared_ptr<const HotelFacility>> facilities; // by ID
    QStringList topFacilities;
    std::vector<HotelPolicyGroup> policyGroups;                  // unique by name
    std::map<qint64, QString> descriptions;                      // by type
    std::vector<RZRoomRecommendation> loadedRoomRecommendations; // see roomRecommendations()

    std::map<qint64, std::shared_ptr<const CreditCardType>> ccTypesById; // with the property's flags for each card
    std::set<qint64> creditCardIdsThatRequireCVC;
    bool addressRequired = false;
    bool usesTransferByResvana = false; // guests pay the property through us
    // Fixed at construction, so that the accepted cards don't change during a reservation.
    const bool excludeHardcodedCreditCardsExperimentRunning;

    // The offers for the current stay, and the server's recommendation for its guests. Both are empty when the property
    // is sold out, and while the offers that were loaded are for another stay.
    const RZRoomBlocks &rooms() const;
    bool hasLoadedRooms() const { return rooms_ && isOfferedForCurrentStay(); }
    const std::vector<RZRoomRecommendation> &roomRecommendations() const;
    void setRooms(RZRoomBlocks rooms);
    // Call before the offers are filled in that were requested for this stay in this session. Drops those for another
    // stay.
    void setOfferedStay(const PricedStay &stay, const AccountSession &session);
    // Whether they were requested for another stay, or in an earlier session, in which the user saw other prices. Those
    // of an earlier session stay in `rooms()`, because an open form needs them.
    bool areOffersOutdated() const;
    // False while the offers are still to be loaded.
    bool hasNoRooms() const { return rooms().empty() && !areOffersOutdated() && (soldout || hasLoadedRooms()); }

    // Tonight can be reserved without a card; the extended rule is an experiment.
    bool noCCAfterFour() const { return noCCAfterFour_; }
    void setNoCCAfterFour(bool isWithoutCard) { changeCardRule(noCCAfterFour_, isWithoutCard); }
    bool noCCExtended() const { return noCCExtended_; }
    void setNoCCExtended(bool isWithoutCard) { changeCardRule(noCCExtended_, isWithoutCard); }

    // An apartment, a villa or the like.
    bool isHotelLikeAccomodation() const;
    bool usesLanguageOfUser() const;
    bool speaksLanguage(const LanguageCode &language, bool ignoringDialects) const;
    QString searchTagsString() const { return searchTags.join(';'); }

    bool isTestHotel() const;
    void setTestHotel(bool isTestHotel) { isTestHotel_ = isTestHotel; }

    // Releases the data loaded for the hotel page.
    void clean();

    friend bool operator==(const Hotel &a, const Hotel &b) { return a.hotel_id == b.hotel_id; }
    friend size_t qHash(const Hotel &hotel, size_t seed = 0) { return qHash(hotel.hotel_id, seed); }

private:
    void changeCardRule(bool &rule, bool value);

    bool isOfferedForCurrentStay() const;

    std::optional<RZRoomBlocks> rooms_;     // nullopt until loaded
    std::optional<PricedStay> offeredStay_; // nullopt if the offers belong to no search
    std::optional<AccountSession> offeredIn_;
    bool noCCAfterFour_ = false;
    bool noCCExtended_ = false;
    bool isTestHotel_ = false;
};
