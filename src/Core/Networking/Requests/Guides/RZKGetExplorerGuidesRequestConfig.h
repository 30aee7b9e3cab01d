#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetExplorerGuidesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getExplorerGuides"; }
    const Fields &fields() const override;

    QString resolution;
    quint8 showAll = unset;
    quint8 includeDebug = unset;
};
