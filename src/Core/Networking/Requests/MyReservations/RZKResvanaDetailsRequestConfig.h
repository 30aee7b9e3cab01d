#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// The arguments that select the optional parts of each reservation in a response.
class RZKResvanaDetailsRequestConfig : public RZKRequestConfig1
{
public:
    const Fields &fields() const override;

    quint8 addGuestReviewRating = unset;
    quint8 appSupportsCustomPolicies = unset;
    quint8 attractionsInfo = unset;
    quint8 checkinCheckoutData = unset;
    quint8 cityImage = unset;
    quint8 currentResvanaTimes = unset;
    qint64 feeReductionTag = unset;
    qint64 lumaroFreebies = unset;
    quint8 inTripActions = unset;
    QDate lastSync;
    quint8 localizedInfo = unset;
    quint8 msgFeMessengerKillswitch = unset;
    qint64 returnNextTrips = unset;
    quint8 showAdditionalInfo = unset;
    quint8 showAdditionalPhotos = unset;
    quint8 showAddons = unset;
    quint8 showCancelled = unset;
    quint8 showCancelledByHotel = unset;
    quint8 showDirectPaymentInfo = unset;
    quint8 showExtraCharges = unset;
    quint8 showLumaroIdentifier = unset;
    quint8 showHotelImportantInfo = unset;
    quint8 showHotelImportantInfoWithCodes = unset;
    quint8 showPaymentTimeline = unset;
    quint8 showReservationSearchData = unset;
    quint8 showReviewInvitations = unset;
    qint64 showTransferByResvana = unset;
    quint8 showTravelPurpose = unset;
    quint8 showWayfinderInfo = unset;
    quint8 transportInfo = unset;
    quint8 uber = unset;
    quint8 uberTransportInfo = unset;
    quint8 useHotelLanguage = unset;
    quint8 xmlCancellationInfo = unset;
};
