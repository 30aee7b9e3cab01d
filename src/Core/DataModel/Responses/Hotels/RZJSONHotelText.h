/*
 * Holds a hotel's free text and its policies.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelTextPolicy : RZJSONWrapper
{
    QString _class;
    QString content;
    QString title;
    /* Text entries are trimmed, and a lone string becomes a one-item list. */
    QStringList items;

    const Fields &fields() const override;
};

struct RZJSONHotelText : RZJSONWrapper
{
    QString important_information;
    RZJSONList<RZJSONHotelTextPolicy> policies;

    const Fields &fields() const override;
};
