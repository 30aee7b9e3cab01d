#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONFavoriteDestinationInfo : RZJSONWrapper
{
    qint64 object_id = 0;
    QString object_type;
    QString name;
    QString location;
    QString last_been_there;
    QUrl url_image;

    const Fields &fields() const override;
};
