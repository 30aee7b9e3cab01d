#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONGetAppUpdateAuthTokenValidation : RZJSONWrapper
{
    std::optional<qint64> status;
    QString message;
    QString title;

    const Fields &fields() const override;
};
