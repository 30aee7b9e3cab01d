#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKGetExplorerGuidesForUfiRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetExplorerGuidesForUfiRequestConfig(qint64 ufi);
    QString receiver() const override { return "mobile.getExplorerGuidesForUfi"; }
    const Fields &fields() const override;

    qint64 ufi = unset;
    quint8 includeMapSize = unset;
    quint8 showOnlyUfi = unset;
    quint8 showSuburbs = unset;
};
