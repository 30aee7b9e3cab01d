#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKReviewVoteRequestConfig : public RZKRequestConfig2
{
public:
    RZKReviewVoteRequestConfig(const QString &reviewHash, quint64 voteType, quint64 voteValue);
    QString receiver() const override { return "mobile.reviewVote"; }
    const Fields &fields() const override;

    QString reviewHash;
    quint64 voteType = unset;
    quint64 voteValue = unset;
};
