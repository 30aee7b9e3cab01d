#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "UI/Payment/Controls/CreditCardDoubleDetailCellControl.h"
#include "iPadUI/Reserving/Payment/CardSection.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/StoredCards/ManageCCViewController.h"

// The reservation's stored card with the entry of its security code. Tapping the card opens the chooser.
class RZCreditCardsDataSource : public CardSection, public ManageCCViewControllerDelegate
{
public:
    explicit RZCreditCardsDataSource(std::shared_ptr<Resvana> stay);

    // Called when the chosen card can no longer be used and there is no other one. `isRefused`: the prices have shown
    // that the property takes none of them.
    void onLastCardGone(std::function<void(bool isRefused)> callback) { lastCardGone_ = std::move(callback); }

    void resetContent() override;
    std::optional<Failure> validateFields() override;
    void save() override;
    bool refineInputForField(const Field &field) override;

    int tableViewNumberOfRowsInSection(UITableView &, int) override { return card().isStoredCard() ? 1 : 0; }

private:
    void manageCCViewControllerDidSelectCreditCard(ManageCCViewController &) override;
    void manageCCViewControllerDidCancel(ManageCCViewController &) override { dismissPopoverAnimated(true); }
    void manageCCViewControllerDoneTapped(ManageCCViewController &) override { dismissPopoverAnimated(true); }

    void setUpControl();
    void showCard();
    QString typedCode() const { return userEnteredCVCCodes_.value(card().storedCardId); }
    void presentCreditCardSelectionPopover(const QRectF &anchor);
    // See replaceOutdatedStoredCard().
    bool replaceOutdatedCard(const AccountSession &chosenIn, bool isRefused);
    void profileDidChange();
    void pricesDidArrive() override;

    const std::shared_ptr<CreditCardDoubleDetailCellControl> control_;
    QHash<QString, QString> userEnteredCVCCodes_; // by stored ID
    AccountSession session_ = AccountSession::current();
    std::function<void(bool)> lastCardGone_ = [](bool) {};
    Subscription profileChanges_, cardTypeChanges_;
};
