/*
 * Switches to dollars while the rates are pending, then back to the empty code, which must succeed
 * at once and outlast any rates that arrive later.
 */
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

TEST(DisplayCurrencyTests, LateExchangeRatesKeepPropertyCurrency)
{
    const CurrencyCode dollar("USD");
    const auto server = std::make_shared<CurrencyServerDouble>();
    CurrencyManager::instance()->setServer(server);
    // The superseded change must not report back, not even with an error.
    changeDisplayCurrency(dollar, [](const Error &) { ADD_FAILURE(); });
    bool isChanged = false;
    changeDisplayCurrency({}, [&](const Error &error) { isChanged = !error; });
    EXPECT_TRUE(isChanged);
    if (server->respondWithRates) // a cancelled request has no response
        server->respondWithRates({dollar, {{dollar, 1}}}, {});
    EXPECT_EQ(CurrencyManager::instance()->displayCurrency(), CurrencyCode());
}
