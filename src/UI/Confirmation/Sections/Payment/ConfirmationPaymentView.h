#pragma once

#include "Platform/Views/UIStackView.h"

class RZCompletedResvana;
struct ResvanaManagedPayment;

// How a stay is paid: the payment that we collect, or else the card guarantee while the stay isn't cancelled. For
// phones and tablets; has no title.
class ConfirmationPaymentView : public UIStackView
{
public:
    static bool isShownFor(const RZCompletedResvana &resvana);

    // The note follows the guarantee text, and isn't shown with a managed payment.
    explicit ConfirmationPaymentView(const RZCompletedResvana &resvana, const QString &guaranteeNote = {});

private:
    void addPaymentSchedule(const ResvanaManagedPayment &payment, bool isCancelled);
    void addFullyPaidPaymentDetails(const ResvanaManagedPayment &payment);
    void addFuturePaymentDetails(const ResvanaManagedPayment &payment);
};
