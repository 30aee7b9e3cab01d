#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONCurrency : RZJSONWrapper
{
    QString currency;
    double exchange_rate_buy = 0;

    const Fields &fields() const override;

protected:
    bool fillFromDictionary(const QVariantMap &json) override;
};
