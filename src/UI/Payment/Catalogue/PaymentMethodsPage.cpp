/*
 * Adds buttons to a catalogue sheet that open the payment method chooser and a sample wallet
 * sheet. The chooser is pushed on the navigation stack around the catalogue, while the wallet
 * sheet is presented modally. The wallet sample is its own delegate, so it answers the
 * authorization and closes itself without help from the page.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Payments/PKPaymentAuthorizationViewController.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Payment/Catalogue/Pages.h"
#include "UI/Payment/Methods/RKCResvanaPaymentViewController.h"
#include "UI/Payment/Wallet/WalletPayment.h"

namespace {

// Accepts every payment.
class SampleWalletSheet : public PKPaymentAuthorizationViewController,
                          public PKPaymentAuthorizationViewControllerDelegate
{
public:
    SampleWalletSheet()
        : PKPaymentAuthorizationViewController({"US",
                                                "EUR",
                                                supportedPaymentNetworks(),
                                                PKMerchantCapability3DS,
                                                "sample",
                                                false,
                                                {{"City tax", 10}, {"Double room", 200}, {"Rose & Crown", 200}}})
    {
        setDelegate(this);
    }

    void paymentAuthorizationViewControllerDidAuthorizePayment(PKPaymentAuthorizationViewController &,
                                                               const PKPayment &, Completion completion) override
    {
        // The wallet sheet waits for this call before it shows a result, and no payment is
        // processed in between.
        completion(PKPaymentAuthorizationStatus::Success);
    }
    void paymentAuthorizationViewControllerDidFinish(PKPaymentAuthorizationViewController &) override
    {
        // A wallet sheet does not close by itself when it finishes; its delegate has to dismiss
        // it.
        dismissViewController(true);
    }
};

} // namespace

void showPaymentMethods(CatalogueSheet &sheet)
{
    sheet.card("Screens");
    // Both button actions hold the sheet by reference, so it must outlive them.
    sheet.addButton("Choose how to pay", [&sheet] {
        // Without a navigation controller around the sheet, the button does nothing.
        if (UINavigationController *navigation = navigationController(sheet))
            navigation->pushViewController(std::make_shared<RKCResvanaPaymentViewController>(), true);
    });
    // Each tap builds a new sheet, so no state is carried over from an earlier payment.
    sheet.addButton("Wallet sheet",
                    [&sheet] { sheet.presentViewController(std::make_shared<SampleWalletSheet>(), true); });
}
