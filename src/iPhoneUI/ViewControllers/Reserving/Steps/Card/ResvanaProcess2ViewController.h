#pragma once

#include "Core/Reserving/RZBanker.h"
#include "Core/Support/Identity/AccountSession.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/StoredCardRows.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/ClosingSections.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormStepViewController.h"

// The second step of the phone's form: the card, a last summary, and the button that reserves.
class ResvanaProcess2ViewController : public FormStepViewController
{
public:
    explicit ResvanaProcess2ViewController(std::shared_ptr<Resvana> stay);
    ~ResvanaProcess2ViewController() override;

    // Call it before each push. It starts over with the reservation's present rooms, and forgets typed card details.
    void updateSections();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;

private:
    void updateTexts() override;
    void makeSections();
    FormSection paymentScheduleSection() const;
    FormSection summarySection() const;
    void recreateBanker();
    void updateCardRows();
    void updateBottomBar();
    void creditCardTypePickerDidSelectCardType(const CreditCardType &type) override;
    void showCCManager() override;

    std::shared_ptr<UITableViewCell> storedCardCellForRow(const IndexPath &path) const;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int section) override;
    double tableViewHeightForFooterInSection(UITableView &table, int section) override;

    // ResvanaProcess2Submit.cpp
    void actionProceed() override;
    bool checkRequiredFields();
    bool checkCard();
    bool checkCVC();
    bool takeOverNewCard();
    QString enteredCVC() const;
    void editCVC();
    void resvanaDidFail(const ResvanaFailure &failure) override;
    void didReserve() override;
    void returnToStepOne();

    // Exactly one of these two is set.
    std::shared_ptr<StoredCardRows> storedCard_;
    std::unique_ptr<RZBanker> banker_;
    AccountSession session_ = AccountSession::current(); // in which the card was chosen
    ClosingSections closing_;
    int creditCardSectionIndex_ = 0;
    std::shared_ptr<UIView> guaranteeResvanaView_, reinforcementFooterView_, paymentScheduleFooterView_;
};
