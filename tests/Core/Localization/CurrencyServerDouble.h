/*
 * Stands in for the currency server and keeps the completion of the newest request of each kind in
 * a public slot. A test starts a request through the manager and then calls the slot with a result
 * or an error. Cancelling empties the slot, so a test can also check that nobody is waiting.
 */
#pragma once

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

// Responds when the test tells it to.
class CurrencyServerDouble : public Object, public CurrencyServer
{
public:
    RequestHandle getExchangeRates(const CurrencyCode &base, RatesCompletion completion) override
    {
        requestedCurrency = base;
        return start(respondWithRates, std::move(completion));
    }
    RequestHandle getCurrencies(CurrenciesCompletion completion) override
    {
        return start(respondWithCurrencies, std::move(completion));
    }

    CurrencyCode requestedCurrency;
    RatesCompletion respondWithRates;
    CurrenciesCompletion respondWithCurrencies;

private:
    struct Request : CancellableRequest
    {
        void cancel() override { forget(); }
        bool inProgress() const override { return !isCompleted; }

        std::function<void()> forget;
        bool isCompleted = false;
    };

    template <class Completion>
    RequestHandle start(Completion &slot, Completion completion)
    {
        const auto request = std::make_shared<Request>();
        // Cancelling an older request leaves the newest one's completion in place.
        request->forget = guarded(this, [this, &slot, number = ++newest_[&slot]] {
            if (number == newest_[&slot])
                slot = nullptr;
        });
        slot = [request, completion](const auto &result, const Error &error) {
            // Marked first, so that the completion already finds the request finished.
            request->isCompleted = true;
            completion(result, error);
        };
        return RequestHandle(request);
    }

    QHash<const void *, int> newest_;
};

// Sets the display currency and its exchange rates.
inline void readPricesIn(const CurrencyCode &currency, const QHash<CurrencyCode, double> &units)
{
    // The order matters: the slot is filled by the load, and the manager lets go of the double
    // only after the answer has delivered the rates.
    const auto server = std::make_shared<CurrencyServerDouble>();
    CurrencyManager &manager = *CurrencyManager::instance();
    manager.setServer(server);
    manager.loadCurrency(currency, false);
    server->respondWithRates({currency, units}, {});
    manager.setServer(nullptr);
}
