/*
 * Holds photo data together with the URL prefix, key and column names sent with it.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"

struct RZJSONHotelDescriptionPhotos : RZJSONWrapper
{
    QVariantMap data;
    QString url_prefix;
    QString data_key;
    QStringList data_columns;

    const Fields &fields() const override;
};
