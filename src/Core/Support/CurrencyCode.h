#pragma once

#include "Core/Support/ASCIILetterCodeBase.h"

// Three letters, in upper case.
class CurrencyCode : public ASCIILetterCodeBase
{
public:
    CurrencyCode() = default;
    explicit CurrencyCode(const QString &code);

    // "Euro (EUR)", by the server's name for the currency or its translation.
    QString name() const;
    const QString &remoteName() const { return remoteName_; }
    void setRemoteName(const QString &name) { remoteName_ = name; }

private:
    QString remoteName_;
};
