#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The destinations of one theme.
class RZKGetInspirationDestinationsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetInspirationDestinationsRequestConfig(const QString &id);
    QString receiver() const override { return "mobile.getInspirationDestinations"; }
    const Fields &fields() const override;

    QString id;
    quint64 outputFormatVersion = unset;
    quint8 markUserFavourites = unset;
};
