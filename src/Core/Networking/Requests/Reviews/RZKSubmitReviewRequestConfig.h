#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKSubmitReviewRequestConfig : public RZKRequestConfig2
{
public:
    RZKSubmitReviewRequestConfig(const QString &reviewInvitationId, const QString &stayCustomerType,
                                 const QString &stayPurpose);
    QString receiver() const override { return "mobile.submitReview"; }
    const Fields &fields() const override;

    QString reviewInvitationId;
    QString stayCustomerType;
    QString stayPurpose;
    qint64 anonymous = unset;
    QString customName;
    quint64 hotelClean = unset;
    quint64 hotelComfort = unset;
    quint64 hotelLocation = unset;
    QString hotelNegative;
    QString hotelPositive;
    quint64 hotelServices = unset;
    quint64 hotelStaff = unset;
    quint64 hotelValue = unset;
    QString title;
};
