/*
 * Shows the new-card form and decides how it ends. The data source fills the card; the Done button
 * and the footer both validate it, then either finish or show what is wrong. Cancel and the
 * accessibility escape gesture finish as cancelled. Each of these ways out goes through finish,
 * which hands over the card.
 */
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZCreditCardViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/ControllerItem.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/Payment/Controls/RZSecureZoneHeaderView.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZCreditCardTableDataSource.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/UseThisCardFooter.h"

RZCreditCardViewController::RZCreditCardViewController(std::shared_ptr<const Resvana> stay,
                                                       CompletionHandler completionHandler)
    : stay_(std::move(stay)), completionHandler_(std::move(completionHandler))
{
    // Keeps the content from extending under the navigation bar, which would cover the header at
    // the top.
    setEdgesForExtendedLayout({});
    UIViewController::setTitle(translatedStringForTag("use_new_credit_card"));
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { finish(true); })));
    navigationItem(*this).setRightBarButtonItem(doneBarButton(guarded(this, [this] { done(); })));
}

void RZCreditCardViewController::viewDidLoad()
{
    const auto table = std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped);
    // Made only now because it needs the view and the table. done, finish and moveFocus
    // dereference it, so they rely on a loaded view.
    creditCardController_ = std::make_shared<RZCreditCardTableDataSource>(*stay_, *view(), *table);
    creditCardController_->setCreditCardTypes(supportedCreditCardTypes(*stay_));
    // Replaces the start month that the data source's constructor has set.
    creditCardController_->setMinimumExpiryDate(stay_->checkout());
    table->setDataSource(creditCardController_);
    table->setDelegate(creditCardController_);
    table->setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
    table->setTableFooterView(makeUseThisCardFooter(guarded(this, [this] { done(); })));

    const auto aboveKeyboard = std::make_shared<KeyboardResizedView>();
    aboveKeyboard->setContentView(table);
    view()->setBackgroundColor(table->backgroundColor());
    // The header sits outside the table, so it stays in place while the rows scroll.
    addFillingSubview(*view(), columnOf({std::make_shared<RZSecureZoneHeaderView>(), aboveKeyboard}));
}

void RZCreditCardViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    view()->endEditing(true);
}

bool RZCreditCardViewController::accessibilityPerformEscape()
{
    finish(true);
    // Tells the system that the gesture has been handled.
    return true;
}

bool RZCreditCardViewController::moveFocus(Direction direction)
{
    return direction == Direction::Next ? creditCardController_->selectNextRow()
                                        : creditCardController_->selectPreviousRow();
}

void RZCreditCardViewController::done()
{
    // An error leaves the screen open with its entries, so the user can correct them and try
    // again.
    const Error error = creditCardController_->creditCard()->validateForStoring();
    if (!error)
        return finish(false);
    const QString reason = failureReason(error);
    // Domain "card", code 2, message "Check the number" and reason "Too short" become "card 2
    // Check the number Too short".
    const QString label =
        QStringList{error.domain(), QString::number(error.code()), error.message(), reason}.join(u' ');
    GoogleAnalyticsHelper::trackEvent("PB - Credit card validation error", "Post Resvana Error", label);
    showMessage(reason, error.message());
}

void RZCreditCardViewController::finish(bool cancelled)
{
    // The handler is taken out of the member before it runs, so a second tap during the dismissal
    // finds it empty and does nothing. The local copy also keeps the handler alive during its own
    // call.
    if (const CompletionHandler completion = std::exchange(completionHandler_, {}))
        completion(cancelled, creditCardController_->creditCard());
}
