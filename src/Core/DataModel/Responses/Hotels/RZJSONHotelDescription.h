/*
 * Holds one hotel description; text stays empty and ids stay 0 when absent.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelDescription : RZJSONWrapper
{
    QString _description;
    QString b_description;
    int descriptiontype_id = 0;
    qint64 hotel_id = 0;
    QString languagecode;

    const Fields &fields() const override;
};
