#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/CurrencyCode.h"

// Makes a reservation. The server reserves once for each request ID, so a retry must reuse the ID.
class RZKProcessResvanaRequestConfig : public RZKRequestConfig1
{
public:
    RZKProcessResvanaRequestConfig(quint64 affiliateId, QDate beginDate, QDate endDate, const CountryCode &guestCountry,
                                   const QString &guestEmail, const QString &guestTelephone, qint64 hotelId,
                                   const QString &requestId);
    QString receiver() const override { return "resvanas.processResvana"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    QDate beginDate;
    QDate endDate;
    CountryCode guestCountry;
    QString guestEmail;
    QString guestTelephone;
    qint64 hotelId = unset;
    QString requestId;
    QStringList addonPrices;
    QString addressType;
    QString affiliateLabel;
    quint8 allowPast = unset;
    qint64 bbRewardsPartnerId = unset;
    QString bbRewardsProgramIdentifier;
    quint8 bbWantInvoice = unset;
    std::vector<qint64> bedPreference;
    QStringList bedtype;
    QStringList blockId;
    std::vector<qint64> blockQty;
    QString bookerFirstname;
    QString bookerLastname;
    QString carrierCountry;
    QString ccCardholder;
    QString ccCvc;
    QDate ccExpirationDate;
    quint64 ccId = unset;
    quint8 ccIsBusiness = unset;
    QString ccNumber;
    quint64 ccType = unset;
    std::vector<qint64> childrenAge;
    std::vector<qint64> childrenQty;
    QString comments;
    CurrencyCode currencyCode;
    quint8 currentResvanaTimes = unset;
    qint64 dcIssueNumber = unset;
    QDate dcStartDate;
    QString deeplinkAffiliateId;
    qint64 deeplinkSecSinceClick = unset;
    quint8 floorPreference = unset;
    QString forwardedUserAgent;
    quint8 freeParkingPlease = unset;
    QString guestCity;
    QString guestCompany;
    QString guestFax;
    LanguageCode guestLanguage;
    QStringList guestName;
    std::vector<qint64> guestQty;
    QString guestStreet;
    QString guestZip;
    float hotelLatitude = unset;
    float hotelLongitude = unset;
    qint64 hourOfArrival = unset;
    quint8 includeHotelContactInfo = unset;
    std::vector<double> incrementalPrices;
    quint8 is24hr = unset;
    quint8 isFlashDeal = unset;
    QString lastGetAppUpdateTime;
    quint8 limitAdTrackingEnabled = unset;
    QString partnerAffId;
    QString paymentToken;
    QString paymentTokenType;
    QString placeId;
    QString placeIdLat;
    QString placeIdLon;
    QString placeIdSs;
    std::vector<qint64> policygroupIds;
    QString preinstalledAffiliateId;
    std::vector<double> prices;
    std::vector<qint64> rateIds;
    quint8 requestPreTripEmail = unset;
    qint64 returnNextTrips = unset;
    std::vector<qint64> roomId;
    std::vector<qint64> roomQty;
    quint8 sameDayNoCcReservation = unset;
    quint8 saveMyCard = unset;
    quint8 sendSmsConfirmation = unset;
    QStringList showDeals;
    quint8 showTest = unset;
    quint8 showWayfinderInfo = unset;
    QStringList smoking;
    QStringList stayerEmail;
    quint8 supportActions = unset;
    quint8 testMode = unset;
    quint8 transportInfo = unset;
    QString travelPurpose;
    QString tripId;
    qint64 untrackedExperimentCount = unset;
    quint8 updateProfile = unset;
    quint8 useBlockNoCc = unset;
    quint8 useDirectPayment = unset;
};
