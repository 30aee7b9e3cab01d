/*
 * Fetches the exchange rates from the backend and keeps the last usable list in the key-value
 * storage. The value of an experiment decides between two routes, and both end in finish, which
 * stores the rates first and then calls the waiting completions. Since rates() reads the storage
 * afresh at each call, a completion already sees the new list.
 */
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/RZKGetExplorerFxRatesRequestConfig.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

#include <QJsonDocument>

#include <algorithm>

static const QString rateListKey = QStringLiteral("kKeyRateInfoList");
static const QString ratesDateKey = QStringLiteral("kUDCityGuideRatesLastUpdated");
static const QString ratesCommand = QStringLiteral("explorer_get_fx_rates");

const std::shared_ptr<GuideCurrencyPersistence> &GuideCurrencyPersistence::sharedPersistence()
{
    return singleton([] { return std::make_shared<GuideCurrencyPersistence>(); });
}

void GuideCurrencyPersistence::updateCurrency(std::function<void(const Error &)> completion)
{
    // Callers that come while a request is running wait in the same list, and the next answer or
    // failure completes them together.
    if (completion)
        completions_.push_back(std::move(completion));
    if (trackVariant("xml_get_explorer_fx_rates") < 1) {
        call_.callMethod(ratesCommand, {}, 3);
        return;
    }
    RZKGetExplorerFxRatesRequestConfig request;
    request.language = ResvanaI18N::currentLanguageCode().code();
    request_ = backend().send(request, [this](const QVariant &answer, const Error &error) {
        if (error)
            EventLog::skrell("xml_get_explorer_fx_rates_error", error);
        else if (answer.toMap()["fx_rates"].toList().isEmpty())
            EventLog::skrell("xml_get_explorer_fx_rates_not_valid", answer.toMap());
        finish(answer.toMap(), error);
    });
}

void GuideCurrencyPersistence::callDidFinish(const QByteArray &data)
{
    // Data that can't be parsed gives a null document, whose nested maps are all empty. So finish
    // gets no rates and a bad response error, and the stored ones stay.
    const QJsonDocument answer = QJsonDocument::fromJson(data);
    const QVariantMap outputs = answer.toVariant().toMap()["mythread"].toMap();
    finish(outputs[XYCall::tagForMethod(ratesCommand)].toMap(), answer.isNull() ? badResponseError() : Error());
}

void GuideCurrencyPersistence::methodDidFail(const QString &, const Error &error)
{
    finish({}, error);
}

void GuideCurrencyPersistence::finish(const QVariantMap &answer, const Error &error)
{
    // The list and its date are only written together and only for a list with entries, so the
    // date always belongs to rates that were received.
    const QVariantList rates = withoutNulls(arrayForKey(answer, "fx_rates"));
    if (!rates.isEmpty()) {
        UserDefaults::standard()->set(ratesDateKey, Calendar::now());
        KeyValueStorage::defaultStorage().storeObject(rates, rateListKey, KeyValueStorageCityGuideDomain);
    }
    // The list is emptied before the first call, so a completion may call updateCurrency again:
    // its new entry waits for the next answer and doesn't disturb this loop.
    for (const auto &complete : std::exchange(completions_, {}))
        complete(error);
}

std::vector<GuideExchangeRate> GuideCurrencyPersistence::rates() const
{
    std::vector<GuideExchangeRate> rates;
    const QVariant stored = KeyValueStorage::defaultStorage().objectForKey(rateListKey, KeyValueStorageCityGuideDomain);
    for (const QVariant &entry : stored.toList()) {
        const QVariantMap record = entry.toMap();
        // Zero and negative rates are dropped here, so those who use the list can divide by a
        // rate.
        if (const double rate = doubleForKey(record, "rate"); rate > 0)
            rates.push_back({CurrencyCode(stringForKey(record, "currency")), rate, stringForKey(record, "name")});
    }
    // The sort is stable: entries with the same code keep the order in which they were received.
    std::ranges::stable_sort(rates, {}, [](const GuideExchangeRate &rate) { return rate.currency.code(); });
    return rates;
}

QDateTime GuideCurrencyPersistence::lastUpdated() const
{
    return UserDefaults::standard()->object(ratesDateKey).toDateTime();
}
