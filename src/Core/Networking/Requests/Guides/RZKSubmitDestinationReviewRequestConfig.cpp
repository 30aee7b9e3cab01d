#include "Core/Networking/Requests/Guides/RZKSubmitDestinationReviewRequestConfig.h"

RZKSubmitDestinationReviewRequestConfig::RZKSubmitDestinationReviewRequestConfig(
    const QString &destType, quint64 rating, const QString &reviewInvitationAccessCode)
    : destType(destType), rating(rating), reviewInvitationAccessCode(reviewInvitationAccessCode)
{
}

const Fields &RZKSubmitDestinationReviewRequestConfig::fields() const
{
    using Self = RZKSubmitDestinationReviewRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("dest_type", &Self::destType),
        field("rating", &Self::rating),
        field("review_invitation_access_code", &Self::reviewInvitationAccessCode).secret(),
        field("is_anonymous", &Self::isAnonymous),
        field("poi_id", &Self::poiId),
        field("tip", &Self::tip),
    });
    return table;
}
