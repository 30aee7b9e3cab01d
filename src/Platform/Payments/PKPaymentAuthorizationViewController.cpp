/*
 * Shows a sheet at the bottom of the screen with the items of a payment request, and reports to
 * the delegate what the user chose. withPaymentRequest() checks the request before it creates the
 * sheet, and viewDidLoad() lays out the rows and buttons. Pay runs authorize(), which gives the
 * delegate a made-up payment and waits for its completion. That completion, Cancel and the escape
 * gesture all end in finish(), which only notifies the delegate.
 */
#include "Platform/Payments/PKPaymentAuthorizationViewController.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"

#include <QLocale>
#include <QUuid>

static const QString testCardName = QStringLiteral("Visa 0000");

static std::shared_ptr<UIView> makeSummaryRow(const QString &name, const QString &value, UIFontWeight weight)
{
    const auto makeLabel = [weight](const QString &text) {
        auto label = std::make_shared<UILabel>();
        label->setFont(UIFont::systemFont(15, weight));
        label->setText(text);
        return label;
    };
    const auto valueLabel = makeLabel(value);
    // The value keeps its natural width, so a long name has to give way and the amount stays
    // readable.
    valueLabel->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    valueLabel->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    return rowOf({makeLabel(name), valueLabel}, 12);
}

bool PKPaymentAuthorizationViewController::canMakePaymentsUsingNetworks(const QStringList &networks)
{
    // The test card is a Visa card, so a list with only AmEx and MasterCard is refused.
    return networks.contains(PKPaymentNetworkVisa);
}

std::shared_ptr<PKPaymentAuthorizationViewController>
PKPaymentAuthorizationViewController::withPaymentRequest(const PKPaymentRequest &request)
{
    // Only the last item, the total, must be positive. Items of 10, -2 and 8 pass, so a discount
    // is possible. The test for an empty list has to come first, because back() needs an element.
    const bool hasTotal = !request.paymentSummaryItems.empty() && request.paymentSummaryItems.back().amount > 0;
    const bool isComplete = hasTotal && !request.currencyCode.isEmpty() && !request.merchantIdentifier.isEmpty();
    if (!isComplete || !canMakePaymentsUsingNetworks(request.supportedNetworks))
        return nullptr;
    return std::make_shared<PKPaymentAuthorizationViewController>(request);
}

// Doesn't repeat the checks of withPaymentRequest(), so a caller that constructs the sheet
// directly must ensure a complete request.
PKPaymentAuthorizationViewController::PKPaymentAuthorizationViewController(PKPaymentRequest request)
    : request_(std::move(request)), payButton_(std::make_shared<UIButton>(UIButtonType::System)),
      cancelButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    setModalPresentationStyle(UIModalPresentationStyle::OverFullScreen);
    setModalTransitionStyle(UIModalTransitionStyle::CrossDissolve);
    payButton_->setTitle(UIApplication::shared().systemText("Pay"));
    payButton_->onTap(guarded(this, [this] { authorize(); }));
    cancelButton_->setTitle(UIApplication::shared().systemText("Cancel"));
    cancelButton_->onTap(guarded(this, [this] { finish(); }));
}

void PKPaymentAuthorizationViewController::viewDidLoad()
{
    const UIApplication &application = UIApplication::shared();
    const auto rows =
        columnOf({makeSummaryRow(application.systemText("Test Card"), testCardName, UIFontWeight::Semibold)}, 12);
    for (const PKPaymentSummaryItem &item : request_.paymentSummaryItems) {
        // Compares addresses, because an earlier item with the same label and amount would equal
        // the total and turn bold too. The loop must therefore iterate by reference.
        const bool isTotal = &item == &request_.paymentSummaryItems.back();
        // With USD, 12.5 reads "12.50 USD" in English and "12,50 USD" in German.
        const QString amount =
            QLocale(application.language()).toString(item.amount, 'f', 2) + u' ' + request_.currencyCode;
        rows->addArrangedSubview(
            makeSummaryRow(item.label, amount, isTotal ? UIFontWeight::Bold : UIFontWeight::Regular));
    }
    const auto buttons = rowOf({cancelButton_, payButton_});
    buttons->setDistribution(UIStackViewDistribution::FillEqually);
    rows->addArrangedSubview(buttons);

    const auto sheet = std::make_shared<UIView>();
    sheet->setBackgroundColor(Qt::white);
    addFillingSubview(*sheet, rows, {20, 16, 8, 16});
    view()->setBackgroundColor(QColor(0, 0, 0, 102));
    view()->setAccessibilityViewIsModal(true);
    addConstrainedSubviews(*view(), {sheet});
    // The sheet has no constraint to the top, so its content determines its height.
    activate({buttons->height() == 44, sheet->leading() == view()->leading(), sheet->trailing() == view()->trailing(),
              sheet->bottom() == view()->bottom()});
}

void PKPaymentAuthorizationViewController::authorize()
{
    if (!delegate_)
        return;
    // Neither button is enabled again, so one sheet authorizes at most one payment from its
    // buttons and can't be cancelled while the delegate works on it.
    payButton_->setEnabled(false);
    cancelButton_->setEnabled(false);
    // The identifier is 32 hex digits without braces or dashes, and the payment data are the 16
    // bytes of a second random UUID.
    const PKPayment payment{PKPaymentToken{QUuid::createUuid().toString(QUuid::Id128), testCardName,
                                           PKPaymentNetworkVisa, QUuid::createUuid().toRfc4122()}};
    // The status makes no difference here: Success and Failure both lead to finish().
    delegate_->paymentAuthorizationViewControllerDidAuthorizePayment(
        *this, payment, guarded(this, [this](PKPaymentAuthorizationStatus) { finish(); }));
}

void PKPaymentAuthorizationViewController::finish()
{
    if (delegate_)
        delegate_->paymentAuthorizationViewControllerDidFinish(*this);
}

bool PKPaymentAuthorizationViewController::accessibilityPerformEscape()
{
    // The disabled Cancel button also marks a payment in progress, during which the gesture has no
    // effect.
    if (cancelButton_->isEnabled())
        finish();
    return true;
}
