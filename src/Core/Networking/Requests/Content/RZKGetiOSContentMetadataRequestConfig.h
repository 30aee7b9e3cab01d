#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Texts and an image for the system's search index. The type is "hotel" or "city".
class RZKGetiOSContentMetadataRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetiOSContentMetadataRequestConfig(qint64 destId, const QString &destType);
    QString receiver() const override { return "mobile.getiOSContentMetadata"; }
    const Fields &fields() const override;

    qint64 destId = unset;
    QString destType;
};
