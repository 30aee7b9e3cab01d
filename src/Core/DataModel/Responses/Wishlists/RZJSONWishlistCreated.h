/*
 * Declares a success response that also carries a wishlist's ID and name.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONSuccess.h"

// Not used yet.
struct RZJSONWishlistCreated : RZJSONSuccess
{
    std::optional<qint64> _id;
    QString name;

    const Fields &fields() const override;
};
