#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Resolves a website link to a destination in the application.
class RZKDecodeUniversalLinkRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKDecodeUniversalLinkRequestConfig(const QString &url);
    QString receiver() const override { return "mobile.decodeUniversalLink"; }
    const Fields &fields() const override;

    QString url;
};
