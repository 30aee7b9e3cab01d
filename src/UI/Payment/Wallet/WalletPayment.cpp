/*
 * Turns a reservation into a wallet payment request and, after authorisation, turns that request
 * and the payment into a map of strings for the processor. The two halves are linked by the order
 * of the summary items: the reservation's total is put last, and the token takes its amount from
 * the last item.
 */
#include "UI/Payment/Wallet/WalletPayment.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/LabelText.h"
#include "Platform/Storage/Bundle.h"

#include <QLocale>

// The total, its sumIncluded and the raw value can each be absent; the result is then nullopt
// rather than 0, so the caller decides what a missing total means.
static std::optional<double> totalWithCharges(const RZPriceBreakdown &breakdown)
{
    return breakdown.total && breakdown.total->sumIncluded ? breakdown.total->sumIncluded->rawValue : std::nullopt;
}

static void addSummaryItems(std::vector<PKPaymentSummaryItem> &items, const RZRoomBlock &block,
                            const RZBookPriceBreakdown &prices)
{
    // A block without prices yields an empty list here, and so ends up with no charges and a total
    // of 0.
    const std::vector<RZPriceBreakdown> breakdowns = prices.blocks.value(block.blockId).priceBreakdowns;
    const RZPriceBreakdown breakdown = breakdowns.empty() ? RZPriceBreakdown() : breakdowns.front();
    for (const RZCharge &charge : breakdown.charges) {
        // An empty optional never compares greater than a number, so a charge with no raw value is
        // skipped like a zero or negative one, and the dereference below has a value.
        if (charge.value && charge.value->rawValue > 0.0)
            items.push_back({startingWithCapital(charge.name), *charge.value->rawValue});
    }
    // The block's total follows its charges: charges of 12 and 5 in a total of 117 are listed as
    // 12, 5, 117.
    items.push_back({block.name, totalWithCharges(breakdown).value_or(0)});
}

const QStringList &supportedPaymentNetworks()
{
    static const QStringList networks{PKPaymentNetworkAmex, PKPaymentNetworkMasterCard, PKPaymentNetworkVisa};
    return networks;
}

std::optional<PKPaymentRequest> paymentRequestForResvana(const Resvana &stay)
{
    const RZBookPriceBreakdown *prices = stay.priceBreakdown();
    const std::optional<double> total = prices ? totalWithCharges(*prices) : std::nullopt;
    // The hotel is needed as well, since its name labels the total and its currency is the one
    // charged.
    if (!total || !stay.hotel())
        return std::nullopt;

    std::vector<PKPaymentSummaryItem> items;
    for (const auto &block : stay.roomBlocks())
        addSummaryItems(items, *block, *prices);
    // Must stay last: Apple Pay treats the last item as the grand total, and
    // finalPaymentTokenForAdyen reads the amount from it.
    items.push_back({stay.hotel()->name, *total});
    return PKPaymentRequest{
        .countryCode = "US",
        .currencyCode = stay.hotel()->currencyCode.code().toUpper(),
        .supportedNetworks = supportedPaymentNetworks(),
        .merchantCapabilities = PKMerchantCapability3DS | PKMerchantCapabilityEMV,
        .merchantIdentifier = Bundle::main()->info().value("MerchantIdentifier").toString(),
        .requiresBillingAddress = true,
        .paymentSummaryItems = std::move(items),
    };
}

AdyenToken finalPaymentTokenForAdyen(const PKPaymentRequest &request, const PKPayment &payment)
{
    AdyenToken token{{"currencyCode", request.currencyCode},
                     {"countryCode", request.countryCode},
                     {"merchantIdentifier", request.merchantIdentifier},
                     {"merchantReference", Bundle::main()->info().value("MerchantReference").toString()}};
    // Without a payment token these four keys are left out, not set to empty strings.
    if (payment.token) {
        token["transactionIdentifier"] = payment.token->transactionIdentifier;
        token["paymentInstrumentName"] = payment.token->paymentInstrumentName;
        token["paymentNetwork"] = payment.token->paymentNetwork;
        // The data is raw bytes, so it is encoded to fit into a string; Base64 is plain ASCII,
        // which Latin-1 keeps unchanged.
        token["paymentData"] = QString::fromLatin1(payment.token->paymentData.toBase64());
    }
    // Written with as few digits as the number needs and no exponent: 120.50 becomes "120.5" and
    // 99 becomes "99".
    if (!request.paymentSummaryItems.empty())
        token["amount"] =
            QString::number(request.paymentSummaryItems.back().amount, 'f', QLocale::FloatingPointShortest);
    if (!request.applicationData.isEmpty())
        token["applicationData"] = QString::fromLatin1(request.applicationData.toBase64());
    return token;
}
