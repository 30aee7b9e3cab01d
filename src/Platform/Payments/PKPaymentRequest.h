/*
 * Holds the plain data of a payment: the request that a merchant fills in, and the payment with
 * its token that results from authorizing it. Nothing is validated here.
 */
#pragma once

#include <QByteArray>
#include <QStringList>

#include <optional>
#include <vector>

// Networks are matched as text, so a request must use exactly this spelling and case.
inline const QString PKPaymentNetworkAmex = QStringLiteral("AmEx");
inline const QString PKPaymentNetworkMasterCard = QStringLiteral("MasterCard");
inline const QString PKPaymentNetworkVisa = QStringLiteral("Visa");

// Bits to be combined in merchantCapabilities: both together are 1 | 2 = 3.
enum PKMerchantCapability : unsigned { PKMerchantCapability3DS = 1 << 0, PKMerchantCapabilityEMV = 1 << 1 };

struct PKPaymentSummaryItem
{
    QString label;
    double amount = 0;

    // Equal means the same label and exactly the same amount, without a tolerance for rounding.
    friend bool operator==(const PKPaymentSummaryItem &, const PKPaymentSummaryItem &) = default;
};

// What a merchant asks the device's wallet to pay.
struct PKPaymentRequest
{
    QString countryCode, currencyCode;
    QStringList supportedNetworks;
    unsigned merchantCapabilities = 0;
    QString merchantIdentifier;
    bool requiresBillingAddress = false;
    std::vector<PKPaymentSummaryItem> paymentSummaryItems; // the last one is the total
    QByteArray applicationData = {};
};

struct PKPaymentToken
{
    QString transactionIdentifier, paymentInstrumentName, paymentNetwork;
    QByteArray paymentData;
};

struct PKPayment
{
    std::optional<PKPaymentToken> token;
};
