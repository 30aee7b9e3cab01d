#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Ratings given during the stay.
class RZKReviewsOnTheGoRequestConfig : public RZKRequestConfig2
{
public:
    RZKReviewsOnTheGoRequestConfig(const QString &action, quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.reviewsOnTheGo"; }
    const Fields &fields() const override;

    QString action;
    quint64 bn = unset; // the reservation number
    QString pincode;
    QStringList answer;
    quint8 isOffline = unset;
    QStringList question;
    quint8 returnCitySecret = unset;
    quint8 sendCheckinRatingToHotel = unset;
    QString timeSubmitted;
};
