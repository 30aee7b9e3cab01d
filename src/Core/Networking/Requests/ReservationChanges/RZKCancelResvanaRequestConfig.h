#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKCancelResvanaRequestConfig : public RZKRequestConfig2
{
public:
    RZKCancelResvanaRequestConfig(const QString &bn, const QString &pincode, const QString &reason);
    QString receiver() const override { return "mobile.cancelResvana"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
    QString reason;
    QString cancelSurvey;
    quint64 competitiveMinReviewScore = unset;
};
