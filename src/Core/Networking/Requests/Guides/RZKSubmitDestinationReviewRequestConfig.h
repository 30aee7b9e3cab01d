#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKSubmitDestinationReviewRequestConfig : public RZKRequestConfig2
{
public:
    RZKSubmitDestinationReviewRequestConfig(const QString &destType, quint64 rating,
                                            const QString &reviewInvitationAccessCode);
    QString receiver() const override { return "mobile.submitDestinationReview"; }
    const Fields &fields() const override;

    QString destType;
    quint64 rating = unset;
    QString reviewInvitationAccessCode;
    quint64 isAnonymous = unset;
    qint64 poiId = unset;
    QString tip;
};
