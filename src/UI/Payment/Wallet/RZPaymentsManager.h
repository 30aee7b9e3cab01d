#pragma once

#include "Platform/Payments/PKPaymentAuthorizationViewController.h"
#include "UI/Payment/Wallet/WalletPayment.h"

class RZPaymentsManagerDelegate
{
public:
    virtual ~RZPaymentsManagerDelegate() = default;
    // The sheet can't be shown.
    virtual void applePayFailed() {}
    virtual void applePayDismissed() {}
    virtual void applePaySucceededWithPayment(const PKPayment &) {}
    // Send it to the processor, and report the result to the manager.
    virtual void applePaySucceededWithAdyenToken(const AdyenToken &) {}
};

// Pays for a reservation with the device's wallet, or hands it over to PayPal. Main thread only. Not used yet.
class RZPaymentsManager : public Object, public PKPaymentAuthorizationViewControllerDelegate
{
public:
    static bool isApplePaySupported();
    // Replaces the delegate.
    static RZPaymentsManager &sharedInstanceWithDelegate(Weak<RZPaymentsManagerDelegate> delegate);
    static void payWithPayPalUsingURL(const QUrl &url);

    void startApplePayForResvana(const Resvana &stay, UIViewController &from);
    // Does nothing unless a payment is waiting for the processor's result.
    void updatePKPaymentAuthorizationStatus(PKPaymentAuthorizationStatus status);

private:
    void paymentAuthorizationViewControllerDidAuthorizePayment(PKPaymentAuthorizationViewController &,
                                                               const PKPayment &payment,
                                                               Completion completion) override;
    void paymentAuthorizationViewControllerDidFinish(PKPaymentAuthorizationViewController &sheet) override;

    Weak<RZPaymentsManagerDelegate> delegate_;
    std::optional<PKPaymentRequest> paymentRequest_;
    Completion applePayCompletion_;
};
