#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetDestinationInfoRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetDestinationInfoRequestConfig(const QStringList &typeAndId);
    QString receiver() const override { return "mobile.getDestinationInfo"; }
    const Fields &fields() const override;

    QStringList typeAndId; // "city|-2140479"
};
