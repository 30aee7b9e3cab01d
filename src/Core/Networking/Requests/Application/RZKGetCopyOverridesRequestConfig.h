#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Requests the copy experiment texts for a language.
class RZKGetCopyOverridesRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetCopyOverridesRequestConfig(const LanguageCode &language) : language(language) {}
    QString receiver() const override { return "mobile.getCopyOverrides"; }
    const Fields &fields() const override;

    LanguageCode language;
    quint8 debug = unset;
    QString forceVariant;
    qint64 modifiedSince = unset;
};
