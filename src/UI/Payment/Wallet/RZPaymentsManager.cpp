/*
 * Runs a wallet payment through one shared object. startApplePayForResvana builds the request and
 * shows the sheet; when the user authorises, the payment goes to the delegate and the sheet's
 * completion is kept; updatePKPaymentAuthorizationStatus later hands the result to that
 * completion. The request and the completion are the state that links these steps. PayPal takes no
 * part in this, as its URL is simply opened.
 */
#include "UI/Payment/Wallet/RZPaymentsManager.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"

bool RZPaymentsManager::isApplePaySupported()
{
    return PKPaymentAuthorizationViewController::canMakePaymentsUsingNetworks(supportedPaymentNetworks());
}

RZPaymentsManager &RZPaymentsManager::sharedInstanceWithDelegate(Weak<RZPaymentsManagerDelegate> delegate)
{
    RZPaymentsManager &manager = singleton<RZPaymentsManager>();
    manager.delegate_ = std::move(delegate);
    return manager;
}

void RZPaymentsManager::payWithPayPalUsingURL(const QUrl &url)
{
    UIApplication::shared().openURL(url);
}

void RZPaymentsManager::startApplePayForResvana(const Resvana &stay, UIViewController &from)
{
    // Kept in a member because the token is built from it once the user has authorised the
    // payment.
    paymentRequest_ = paymentRequestForResvana(stay);
    const auto sheet =
        paymentRequest_ ? PKPaymentAuthorizationViewController::withPaymentRequest(*paymentRequest_) : nullptr;
    if (sheet) {
        sheet->setDelegate(this);
        from.presentViewController(sheet, true);
    } else if (delegate_) {
        delegate_->applePayFailed();
    }
}

void RZPaymentsManager::updatePKPaymentAuthorizationStatus(PKPaymentAuthorizationStatus status)
{
    // The member is emptied before the call, so a completion runs once at most and a second result
    // finds nothing to do.
    if (const Completion completion = std::exchange(applePayCompletion_, {})) {
        paymentRequest_.reset();
        completion(status);
    }
}

void RZPaymentsManager::paymentAuthorizationViewControllerDidAuthorizePayment(PKPaymentAuthorizationViewController &,
                                                                              const PKPayment &payment,
                                                                              Completion completion)
{
    // With no delegate nobody could report a result, so the sheet is told of the failure at once.
    if (!delegate_ || !paymentRequest_)
        return completion(PKPaymentAuthorizationStatus::Failure);
    // Stored before the delegate is called, so that it can report the result from within its
    // callback.
    applePayCompletion_ = std::move(completion);
    // Built first, because a result reported from the callback below clears paymentRequest_.
    const AdyenToken token = finalPaymentTokenForAdyen(*paymentRequest_, payment);
    delegate_->applePaySucceededWithPayment(payment);
    // Tested again, as the first callback may have ended the delegate's life.
    if (delegate_)
        delegate_->applePaySucceededWithAdyenToken(token);
}

void RZPaymentsManager::paymentAuthorizationViewControllerDidFinish(PKPaymentAuthorizationViewController &sheet)
{
    applePayCompletion_ = {}; // a later result belongs to no sheet
    sheet.dismissViewController(true);
    if (delegate_)
        delegate_->applePayDismissed();
}
