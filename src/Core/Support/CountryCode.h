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
    // Messages about availability and urgency have to be worded more plainly there.
    bool isLegalAffected() const;

private:
    QString name_;
};
