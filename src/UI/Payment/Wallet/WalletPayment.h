#pragma once

#include "Platform/Payments/PKPaymentRequest.h"

#include <QMap>

class Resvana;

// Used only in the catalogue.

const QStringList &supportedPaymentNetworks();
// Lists the charges and the total of each selected offer, then the reservation's total. Nullopt without that total.
std::optional<PKPaymentRequest> paymentRequestForResvana(const Resvana &stay);

// What the payment processor needs to charge an authorised payment.
using AdyenToken = QMap<QString, QString>;
AdyenToken finalPaymentTokenForAdyen(const PKPaymentRequest &request, const PKPayment &payment);
