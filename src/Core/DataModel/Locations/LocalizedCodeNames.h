#pragma once

#include "Core/Support/LetterCodeNames.h"

// Takes country names from the reference data and currency names from the translations.
class LocalizedCodeNames : public LetterCodeNames
{
public:
    QString countryName(const QString &code) const override;
    QString countryCode(const QString &name) const override;
    QString translation(const QString &tag) const override;
};
