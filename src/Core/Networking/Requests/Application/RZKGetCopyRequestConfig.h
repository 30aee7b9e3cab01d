#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Requests server-side texts by tag.
class RZKGetCopyRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetCopyRequestConfig(const QStringList &copyTags) : copyTags(copyTags) {}
    QString receiver() const override { return "mobile.getCopy"; }
    const Fields &fields() const override;

    QStringList copyTags;
    QStringList languagecodes;
};
