#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QVariantList>

#include <vector>

// The currencies that the user can choose from, as lists show them: the server's, in its order, or until they are here
// our own, by name.
class RZCurrencyDatasource
{
public:
    std::vector<CurrencyCode> supportedCurrencies() const;
    // Items with a "code" and a "name"; those of no currency are left out.
    void setRemoteCodesWithItems(const QVariantList &items);

private:
    static std::vector<CurrencyCode> defaultCodes();

    std::vector<CurrencyCode> remoteCodes_;
};
