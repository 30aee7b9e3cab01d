#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Reports a review of a property, or a check-in there. Not used yet.
class RZKSocialActionsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKSocialActionsRequestConfig(qint64 hotelId);

    QString receiver() const override { return "mobile.socialActions"; }
    const Fields &fields() const override;

    qint64 hotelId = unset;
    quint8 review = unset;
    quint8 socialCheckin = unset;
    QString text;
    qint64 rating = unset;
};
