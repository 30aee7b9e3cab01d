#pragma once

#include "Core/DataModel/Responses/RZJSONSuccess.h"

struct RZJSONWishlistCreated : RZJSONSuccess
{
    std::optional<qint64> _id;
    QString name;

    const Fields &fields() const override;
};
