/*
 * Holds the options for fetching the account's searches. All four start at unset, and the
 * constructor asks for nothing.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetUserSearchesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getUserSearches"; }
    const Fields &fields() const override;

    quint8 useEpoch = unset;
    quint8 extraInfo = unset;
    quint8 useGroupSearch = unset;
    quint8 includeTravelPurpose = unset;
};
