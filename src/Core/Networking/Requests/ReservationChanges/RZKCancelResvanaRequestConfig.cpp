#include "Core/Networking/Requests/ReservationChanges/RZKCancelResvanaRequestConfig.h"

RZKCancelResvanaRequestConfig::RZKCancelResvanaRequestConfig(const QString &bn, const QString &pincode,
                                                             const QString &reason)
    : bn(bn), pincode(pincode), reason(reason)
{
}

const Fields &RZKCancelResvanaRequestConfig::fields() const
{
    using Self = RZKCancelResvanaRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("reason", &Self::reason),
        field("cancel_survey", &Self::cancelSurvey),
        field("competitive_min_review_score", &Self::competitiveMinReviewScore),
    });
    return table;
}
