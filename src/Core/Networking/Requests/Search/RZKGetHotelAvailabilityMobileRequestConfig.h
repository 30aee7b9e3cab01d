/*
 * Holds the arguments of a property search as plain public members. The constructor demands just
 * the two dates; callers assign whichever other members the search needs. The members fall into
 * four groups: who travels and when, where to look, what to keep and in which order, and what the
 * response should contain. Numbers and flags start at unset, strings start null and lists start
 * empty, so a caller states only what it wants.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CurrencyCode.h"

#include <QDate>

// The search for properties that have rooms, a batch at a time.
class RZKGetHotelAvailabilityMobileRequestConfig : public RZKRequestConfig2
{
public:
    // Both parameters are a QDate, so swapping them still compiles; the arrival comes first.
    RZKGetHotelAvailabilityMobileRequestConfig(QDate arrivalDate, QDate departureDate)
        : arrivalDate(arrivalDate), departureDate(departureDate)
    {
    }
    QString receiver() const override { return "resvanas.getHotelAvailabilityMobile"; }
    const Fields &fields() const override;

    // Dates and guests.
    QDate arrivalDate;
    QDate departureDate;
    // Guests and children are lists while roomQty is a single number, so one request can carry
    // several counts.
    std::vector<qint64> guestQty;
    qint64 roomQty = unset;
    std::vector<qint64> childrenQty;
    // Nothing ties the number of ages to childrenQty, so keeping the two lists in step is up to
    // the caller.
    std::vector<qint64> childrenAge;
    qint64 maxPersons = unset;
    QString travelPurpose;
    QString purpose;
    quint8 inferTravelPurpose = unset;
    quint8 allowPast = unset;

    // Where: places of one kind, a circle in kilometres, or a box (south, north, west, east).
    std::vector<qint64> cityIds;
    // Each kind of place has its own list, and the class doesn't stop a caller from filling more
    // than one.
    std::vector<qint64> districtIds;
    std::vector<qint64> regionIds;
    QStringList countrycodes;
    std::vector<qint64> airportIds;
    std::vector<qint64> landmarkIds;
    std::vector<qint64> hotelIds;
    // A circle takes all three of latitude, longitude and radius; no setter checks that they are
    // given together.
    float latitude = unset;
    float longitude = unset;
    float radius = unset;
    // One string for all four edges, so the caller has to format them in the order given above.
    QString bbox;

    // Filters and sort order.
    QString orderBy;
    std::vector<qint64> hotelsOnTop;
    quint8 autoextend = unset;
    // Both this and limit are strings, so a number has to be converted first, as 25 to "25".
    QString minHotels;
    QString limit;
    qint64 availableRooms = unset;
    QStringList categoriesFilter;
    QStringList showDeals;
    QStringList showOnlyDeals;
    quint8 showOnlyFlashDeals = unset;
    quint8 showOnlyLastMinuteDeals = unset;
    quint8 showOnlyLumaroDeals = unset;
    quint8 showOnlySmartDeals = unset;
    quint8 showSoldout = unset;
    // Text, although it stands among numeric flags.
    QString lowAvAlternatives;
    quint8 is24hr = unset;
    quint8 cityCenter = unset;
    // Has no unset initialiser; it starts as whatever its default constructor makes.
    CurrencyCode currencyCode;
    qint64 prefMatch = unset;
    qint64 bbRewardsPartnerId = unset;

    // Response fields.
    qint64 addBadges = unset;
    quint8 addRhInfo = unset;
    quint8 addChainLogo = unset;
    quint8 addVeltranoInfo = unset;
    qint64 addMealplans = unset;
    quint8 additionalRoomInfo = unset;
    quint8 chainInfo = unset;
    // A quint8 holds at most 255, and 256 would be stored as 0. Members that may need larger
    // numbers have wider types, such as priceBuckets.
    quint8 detailLevel = unset;
    quint8 existingUberUser = unset;
    quint8 expAdditionalFilters = unset;
    quint8 expNotifFreq = unset;
    quint8 expSrPagination = unset;
    // A string among the flags, so it is null until assigned. The same goes for showCategories,
    // showIfNoCcAllowed, showLowAvailability, showReinforcementText and showUber.
    QString flashDealsAmountIfUnsigned;
    quint8 flatAvHandover = unset;
    qint64 lumaroFreebies = unset;
    quint8 hasBusinessResvana = unset;
    quint8 hideHotelThemes = unset;
    quint8 hotelFacilities = unset;
    quint8 hotelFacilitiesFiltered = unset;
    quint8 includeBbtoolDestinationBudget = unset;
    quint8 includeCount = unset;
    quint8 includeDefaultLanguage = unset;
    quint8 includeInternet = unset;
    quint8 includeOfferedBedTypes = unset;
    quint8 includePriceWarnings = unset;
    quint8 includeRackRateSavings = unset;
    quint8 includeStyles = unset;
    quint8 includeTaxes = unset;
    quint8 includeTimezone = unset;
    qint64 includeTranslations = unset;
    quint8 includeUrl = unset;
    quint8 newHotelType = unset;
    quint8 noSav = unset;
    quint8 optimizedCall = unset;
    quint64 priceBuckets = unset;
    qint64 requestLessFields = unset;
    quint8 showAvgPrice = unset;
    quint8 showBusinessBadge = unset;
    quint8 showBusinessReviewScore = unset;
    quint8 showCard = unset;
    QString showCategories;
    quint8 showCheckinExpiry = unset;
    quint8 showChildrenFriendly = unset;
    quint8 showCleanlinessScore = unset;
    quint8 showDistanceCc = unset;
    quint8 showDistanceToNearestPublicTransport = unset;
    quint8 showExtraCharges = unset;
    quint8 showFacilitiesReviewScore = unset;
    quint8 showFilteredFacilities = unset;
    quint8 showFlashSaving = unset;
    quint8 showIfCityCenter = unset;
    quint8 showIfClassIsEstimated = unset;
    quint8 showIfInBestDistrict = unset;
    QString showIfNoCcAllowed;
    quint8 showIsPersonalizedResult = unset;
    quint8 showLastMinuteSaving = unset;
    quint8 showLastReservationText = unset;
    quint8 showLocationScore = unset;
    QString showLowAvailability;
    quint8 showPriceTrend = unset;
    quint8 showPriceWithNoLumaro = unset;
    quint8 showPublicPrice = unset;
    quint8 showRefundable = unset;
    QString showReinforcementText;
    quint8 showReviewScoreWord = unset;
    quint8 showRoomtype = unset;
    quint8 showSmartDeals = unset;
    quint8 showTopFacilities = unset;
    QString showUber;
    quint8 showWebview = unset;
    quint8 timeUntilCheckin = unset;
    quint8 urgency = unset;
    quint8 useDirectPayment = unset;
    // Separate from noSav; setting one doesn't clear the other.
    quint8 useSav = unset;
};
