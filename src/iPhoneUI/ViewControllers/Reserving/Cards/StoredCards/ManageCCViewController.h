#pragma once

#include "Core/Reserving/RZBanker.h"
#include "Core/Support/Identity/AccountSession.h"
#include "UI/Presentation/CancellableScreen.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"

class ManageCCViewController;

// Each callback dismisses the screen unless it is overridden.
class ManageCCViewControllerDelegate
{
public:
    virtual ~ManageCCViewControllerDelegate() = default;
    virtual void manageCCViewControllerDidSelectCreditCard(ManageCCViewController &screen);
    virtual void manageCCViewControllerDidCancel(ManageCCViewController &screen);
    virtual void manageCCViewControllerDoneTapped(ManageCCViewController &screen);
    virtual void manageCCViewControllerProceedTapped(ManageCCViewController &screen);
};

// Chooses the reservation's card among the member's, or takes a new one. The reservation gets its earlier card back
// unless the user finishes the screen.
class ManageCCViewController : public ResvanaProcessViewController, public CancellableScreen
{
public:
    explicit ManageCCViewController(std::shared_ptr<Resvana> stay);

    // Call it before the view loads.
    void setShowAddCardSection(bool shows) { showAddCardSection_ = shows; }
    void setDelegate(Weak<ManageCCViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    // Runs however the screen closes, also after a tap outside its popover.
    std::function<void()> didDisappear;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void languageDidChange() override;
    bool accessibilityPerformEscape() override;
    void cancelled() override;

protected:
    void actionProceed() override;
    void creditCardTypePickerDidSelectCardType(const CreditCardType &type) override;

    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForFooterInSection(UITableView &, int section) override;
    double tableViewHeightForFooterInSection(UITableView &table, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    using Report = void (ManageCCViewControllerDelegate::*)(ManageCCViewController &);

    void updateSections();
    void addStoredCardsSection(const QString &title, CreditCards cards);
    bool isFieldRow(const IndexPath &path) const;
    // Null outside the sections of stored cards.
    const CreditCard *storedCardAt(const IndexPath &path) const;

    void startEditingNewCard(std::shared_ptr<CreditCard> card);
    bool validateNewCard();
    void didSelectCreditCard(const CreditCard &card);
    void profileDidChange();
    void actionCancel();
    void actionDone();
    void report(Report outcome);

    const qint64 hotelID_;
    RZBanker banker_;
    std::vector<CreditCards> storedCards_;      // by section; the new card's section follows
    std::shared_ptr<UIView> acceptedCardsView_; // null outside the experiment
    std::shared_ptr<CreditCard> previousCreditCard_;
    AccountSession session_ = AccountSession::current();
    bool showAddCardSection_ = true;
    bool editingNewCard_ = false;
    Weak<ManageCCViewControllerDelegate> delegate_;
    Subscription profileChanges_;
};
