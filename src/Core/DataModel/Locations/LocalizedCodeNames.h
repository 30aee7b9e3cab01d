#pragma once

#include "Core/Support/LetterCodeNames.h"

// Calls countries as the reference data do, and currencies as the translations do.
class LocalizedCodeNames : public LetterCodeNames
{
public:
    QString countryName(const QString &code) const override;
    QString countryCode(const QString &name) const override;
    QString translation(const QString &tag) const override;
};
