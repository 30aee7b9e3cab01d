#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONGetPhotos : RZJSONWrapper
{
    std::optional<qint64> _id;
    QString type;
    QStringList images;

    const Fields &fields() const override;
};
