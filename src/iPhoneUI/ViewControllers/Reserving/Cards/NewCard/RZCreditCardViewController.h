#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Platform/TextInput/FocusOrder.h"
#include "Platform/Views/UIViewController.h"

class RZCreditCardTableDataSource;

// Asks for a new card, without its security code. It sends and stores nothing. Present it in a navigation controller.
// Shown only in the catalogue.
class RZCreditCardViewController : public UIViewController, public FocusOrder
{
public:
    // Runs at most once. It has to dismiss the screen.
    using CompletionHandler = std::function<void(bool cancelled, const std::shared_ptr<CreditCard> &card)>;

    // Offers the types that the reservation accepts. The expiry picker starts on the month of the check-out.
    RZCreditCardViewController(std::shared_ptr<const Resvana> stay, CompletionHandler completionHandler);

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;
    bool accessibilityPerformEscape() override;
    bool moveFocus(Direction direction) override;

private:
    void done();
    void finish(bool cancelled);

    const std::shared_ptr<const Resvana> stay_;
    CompletionHandler completionHandler_;
    std::shared_ptr<RZCreditCardTableDataSource> creditCardController_;
};
