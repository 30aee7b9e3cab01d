#pragma once

#include "Core/Support/CurrencyCode.h"

#include <QVariantList>

#include <vector>

// The selectable currencies: the server's list in its order or, until that has loaded, the built-in list sorted by
// name.
class RZCurrencyDatasource
{
public:
    std::vector<CurrencyCode> supportedCurrencies() const;
    // Items have a "code" and a "name"; invalid codes are skipped.
    void setRemoteCodesWithItems(const QVariantList &items);

private:
    static std::vector<CurrencyCode> defaultCodes();

    std::vector<CurrencyCode> remoteCodes_;
};
