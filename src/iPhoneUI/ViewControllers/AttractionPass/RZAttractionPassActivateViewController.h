#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Platform/Views/UIViewController.h"

class CreditCardLogoAndNumberCellControl;
class RZCompletedResvana;
class UIScrollView;

// Buys the pass with one of the user's cards, or with a new one.
class RZAttractionPassActivateViewController : public UIViewController
{
public:
    explicit RZAttractionPassActivateViewController(std::shared_ptr<RZCompletedResvana> resvana);
    void viewDidLoad() override;

private:
    void showContent();
    std::shared_ptr<UIView> makeCardList();
    void selectCard(size_t index);
    void activatePassWithCreditCard(const std::shared_ptr<const CreditCard> &card);
    void addNewCreditCard();
    // Replaces the screens that led here. Without a next screen, the one below them appears.
    void closePurchase(const std::shared_ptr<UIViewController> &next);

    const std::shared_ptr<RZCompletedResvana> resvana_;
    const std::shared_ptr<UIScrollView> scroller_;
    std::shared_ptr<UIView> content_;
    CreditCards userCreditCards_;
    std::vector<std::shared_ptr<CreditCardLogoAndNumberCellControl>> rows_;
    size_t selectedCardIndex_ = 0;
    Subscription profileChanges_;
};
