#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Platform/Views/UIViewController.h"

class RUICreditCardInputView;

// Reads a new card. A phone's camera would scan it; here it is typed. Present it in a navigation controller.
class CardScannerViewController : public UIViewController
{
public:
    // Receives a valid card and closes the screen once it is accepted, so that a refused one can be corrected.
    using Scanned = std::function<void(const std::shared_ptr<CreditCard> &card)>;

    explicit CardScannerViewController(Scanned scanned);
    void viewDidLoad() override;

private:
    void done();

    const Scanned scanned_;
    std::shared_ptr<RUICreditCardInputView> card_;
};
