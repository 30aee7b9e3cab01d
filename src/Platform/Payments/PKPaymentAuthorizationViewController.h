#pragma once

#include "Platform/Payments/PKPaymentRequest.h"
#include "Platform/Views/UIViewController.h"

class PKPaymentAuthorizationViewController;
class UIButton;

enum class PKPaymentAuthorizationStatus { Success, Failure };

class PKPaymentAuthorizationViewControllerDelegate
{
public:
    using Completion = std::function<void(PKPaymentAuthorizationStatus)>;

    virtual ~PKPaymentAuthorizationViewControllerDelegate() = default;
    // The sheet waits for the completion.
    virtual void paymentAuthorizationViewControllerDidAuthorizePayment(PKPaymentAuthorizationViewController &sheet,
                                                                       const PKPayment &payment,
                                                                       Completion completion) = 0;
    // The delegate dismisses the sheet.
    virtual void paymentAuthorizationViewControllerDidFinish(PKPaymentAuthorizationViewController &sheet) = 0;
};

// A stand-in for the wallet's payment sheet. It holds one test card, and its tokens are random and worthless.
class PKPaymentAuthorizationViewController : public UIViewController
{
public:
    static bool canMakePaymentsUsingNetworks(const QStringList &networks);
    // Null if the request is incomplete, or no card fits it.
    static std::shared_ptr<PKPaymentAuthorizationViewController> withPaymentRequest(const PKPaymentRequest &request);
    explicit PKPaymentAuthorizationViewController(PKPaymentRequest request);

    void setDelegate(Weak<PKPaymentAuthorizationViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }

    void viewDidLoad() override;
    bool accessibilityPerformEscape() override;

private:
    void authorize();
    void finish();

    const PKPaymentRequest request_;
    const std::shared_ptr<UIButton> payButton_, cancelButton_;
    Weak<PKPaymentAuthorizationViewControllerDelegate> delegate_;
};
