#pragma once

#include "Core/Networking/XYCall.h"
#include "Core/Support/CurrencyCode.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QDateTime>

struct GuideExchangeRate
{
    CurrencyCode currency;
    double rate; // what one unit is worth in the common base currency
    QString name;
};

// The exchange rates for the guides' currency converter. The last ones received are kept for use offline. Main thread
// only.
class GuideCurrencyPersistence : public Object, public XYDelegate
{
public:
    static const std::shared_ptr<GuideCurrencyPersistence> &sharedPersistence();

    // Completes once, with an error if the request failed. A response without rates changes nothing.
    void updateCurrency(std::function<void(const Error &)> completion = {});

    // By currency code. Currencies without a rate are left out.
    std::vector<GuideExchangeRate> rates() const;
    // Invalid if there never were any.
    QDateTime lastUpdated() const;

    void callDidFinish(const QByteArray &data) override;
    void methodDidFail(const QString &method, const Error &error) override;

private:
    void finish(const QVariantMap &answer, const Error &error);

    XYCall call_{this};
    RequestHandle request_;
    std::vector<std::function<void(const Error &)>> completions_;
};
