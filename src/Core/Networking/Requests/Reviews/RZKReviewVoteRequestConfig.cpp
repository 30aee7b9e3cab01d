#include "Core/Networking/Requests/Reviews/RZKReviewVoteRequestConfig.h"

RZKReviewVoteRequestConfig::RZKReviewVoteRequestConfig(const QString &reviewHash, quint64 voteType, quint64 voteValue)
    : reviewHash(reviewHash), voteType(voteType), voteValue(voteValue)
{
}

const Fields &RZKReviewVoteRequestConfig::fields() const
{
    using Self = RZKReviewVoteRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("review_hash", &Self::reviewHash),
        field("vote_type", &Self::voteType),
        field("vote_value", &Self::voteValue),
    });
    return table;
}
