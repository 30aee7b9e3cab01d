/*
 * Adds a name and an optional id to the plain success answer.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONSuccess.h"

struct RZJSONWishlistCreated : RZJSONSuccess
{
    std::optional<qint64> _id;
    QString name;

    const Fields &fields() const override;
};
