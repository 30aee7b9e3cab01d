#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Requests the variants of the given experiments. Not used yet.
class RZKGetVariantsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetVariantsRequestConfig(const QStringList &tags) : experimentTags(tags) {}
    QString receiver() const override { return "mobile.getVariants"; }
    const Fields &fields() const override;

    QStringList experimentTags;
};
