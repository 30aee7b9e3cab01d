/*
 * Holds images with their type and an id that may be absent.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"

struct RZJSONGetPhotos : RZJSONWrapper
{
    std::optional<qint64> _id;
    QString type;
    QStringList images;

    const Fields &fields() const override;
};
