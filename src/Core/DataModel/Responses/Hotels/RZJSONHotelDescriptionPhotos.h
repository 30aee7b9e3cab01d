/*
 * Carries photo data for a description.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelDescriptionPhotos : RZJSONWrapper
{
    /* Stays an untyped dictionary, so callers must check its contents themselves. */
    QVariantMap data;
    QString url_prefix;
    QString data_key;
    QStringList data_columns;

    const Fields &fields() const override;
};
