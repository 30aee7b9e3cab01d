#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetPhotosRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetPhotosRequestConfig(const QString &json) : json(json) {}
    QString receiver() const override { return "mobile.getPhotos"; }
    const Fields &fields() const override;

    QString json; // [{"id": -2140479, "type": "city"}]
};
