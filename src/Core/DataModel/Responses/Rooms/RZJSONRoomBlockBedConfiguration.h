/*
 * Declares a bed configuration as a list of bed types, each with its count and its texts.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONRoomBlockBedType : RZJSONWrapper
{
    QString _description;
    /* Stays 0 until a count is read. */
    int count = 0;
    QString description_imperial;
    QString description_localized;
    QString name;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockBedConfiguration : RZJSONWrapper
{
    RZJSONList<RZJSONRoomBlockBedType> bed_types;

    const Fields &fields() const override;
};
