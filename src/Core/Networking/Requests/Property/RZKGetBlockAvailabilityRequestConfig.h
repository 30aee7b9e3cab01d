#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The rooms on offer for a stay.
class RZKGetBlockAvailabilityRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetBlockAvailabilityRequestConfig(QDate arrivalDate, QDate departureDate, const std::vector<qint64> &hotelIds);
    QString receiver() const override { return "resvanas.getBlockAvailability"; }
    const Fields &fields() const override;

    QDate arrivalDate;
    QDate departureDate;
    std::vector<qint64> hotelIds;
    quint8 appSupportsCustomPolicies = unset;
    qint64 bbRewardsPartnerId = unset;
    quint8 detailLevel = unset;
    std::vector<qint64> guestQty;
    quint8 includeAddonType = unset;
    quint8 includeCancellationSpecialCondition = unset;
    quint8 includeJustBooked = unset;
    quint8 includeMealplan = unset;
    quint8 includeNetPrice = unset;
    quint8 includeRackRateSavings = unset;
    quint8 includeRoomHighlights = unset;
    quint8 includeSmokingStatus = unset;
    quint8 lumaroFreebies = unset;
    quint8 noHtml = unset;
    qint64 priceBreakdownVersion = unset;
    QString recBedType;
    std::vector<qint64> recChildrenAge;
    std::vector<qint64> recChildrenQty;
    std::vector<qint64> recGuestQty;
    qint64 recMealplan = unset;
    quint8 recRefundable = unset;
    qint64 recVersion = unset;
    qint64 recommendFor = unset;
    quint8 showAddons = unset;
    quint8 showAddressRequired = unset;
    quint8 showAllExtraCharges = unset;
    QStringList showDeals;
    quint8 showExtraCharges = unset;
    quint8 showHotelLumaroStatus = unset;
    quint8 showIfClassIsEstimated = unset;
    quint8 showIfDomesticRate = unset;
    QString showIfNoCcAllowed;
    quint8 showLastReservationText = unset;
    quint8 showMaxChildrenFree = unset;
    quint8 showMaxChildrenFreeAge = unset;
    quint8 showMetaMealplans = unset;
    quint8 showPriceWithNoLumaro = unset;
    quint8 showSpokenLanguages = unset;
    QString travelPurpose;
    QString units;
    quint8 useDirectPayment = unset;
};
