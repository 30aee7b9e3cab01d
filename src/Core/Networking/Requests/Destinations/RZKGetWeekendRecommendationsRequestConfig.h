#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKGetWeekendRecommendationsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getWeekendRecommendations"; }
    const Fields &fields() const override;

    quint64 endorsementLimit = unset;
    QString ip;
    quint64 limit = unset;
    quint64 withSavings = unset;
};
