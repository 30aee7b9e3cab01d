#pragma once

#include "Core/Support/ASCIILetterCodeBase.h"

// Two letters, in lower case.
class CountryCode : public ASCIILetterCodeBase
{
public:
    CountryCode() = default;
    explicit CountryCode(const QString &code);
    static CountryCode withName(const QString &localizedName);

    // The given name, else that of the reference data.
    QString name() const;
    void setName(const QString &name) { name_ = name; }

    bool isMainlandChina() const;
    bool isCJK() const;
    // The law there requires neutral wording for availability and urgency messages.
    bool isLegalAffected() const;

private:
    QString name_;
};
