/*
 * Shows a card form under a bar with a button to cancel and one to pay. Paying runs done, which
 * passes the card to the scanned_ callback only if the form finds no problem, while cancelling
 * closes the screen without calling it.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/CardScannerViewController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Payment/Methods/RUICreditCardInputView.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

CardScannerViewController::CardScannerViewController(Scanned scanned) : scanned_(std::move(scanned))
{
    showTranslation(*this, "ios_attractions_pass_alt_card_cta");
    UINavigationItem &bar = navigationItem(*this);
    bar.setLeftBarButtonItem(cancelBarButton([this] { dismissViewController(true); }));
    bar.setRightBarButtonItem(barButton("ios_attractions_pass_pay", [this] { done(); }, UIBarButtonItemStyle::Done));
}

void CardScannerViewController::viewDidLoad()
{
    // The form is created with the view, so done can only run once the view has loaded.
    card_ = std::make_shared<RUICreditCardInputView>();
    view()->setBackgroundColor(resvanaGrayColor05());
    addConstrainedSubviews(*view(), {card_});
    activate({card_->centerX() == view()->centerX(), card_->top() == view()->top() + 40});
}

void CardScannerViewController::done()
{
    const auto card = card_->enteredCard();
    // Returns with the form still open and filled in, so that the entry can be corrected.
    if (const Error problem = card_->problem())
        return showMessage(problem.details()["reason"].toString(), problem.message());
    if (card->cardholder.isEmpty())
        card->cardholder = "Scanned Card"; // a camera reads no name either
    scanned_(card);
}
