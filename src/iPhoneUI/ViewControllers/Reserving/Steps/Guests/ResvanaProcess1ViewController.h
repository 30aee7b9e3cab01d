/*
 * Declares the screen that joins three helpers around one stay: fields_ makes and saves the rows,
 * prices_ loads the prices and knows whether they are current, and nextVC_ is the second step, if
 * there is one. A change of rooms or account ends in a price reload, and that in a rebuilt table.
 * The cells appear only in viewDidLoad, so code that rebuilds the table must not run before it.
 */
#pragma once

#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormPrices.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormStepViewController.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/GuestFormFields.h"

// These types are held only through shared_ptr here, so a declaration is enough. Source files that
// create them or call their methods need the full headers.
class RZResvanaProcessLumaroBenefitsCell;
class ResvanaDetailHotelCell;
class ResvanaProcess2ViewController;

// The first step of the phone's form: the overview, and everything about the guests. If the property needs no card, it
// also reserves. Load the stay's prices before creating it.
class ResvanaProcess1ViewController : public FormStepViewController,
                                      public RZBackButtonHandler,
                                      public ModalRoomSelectionDelegate
{
public:
    explicit ResvanaProcess1ViewController(std::shared_ptr<Resvana> stay);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void didMoveToParentViewController(UIViewController *parent) override;

private:
    // What the form's content depends on.
    struct Account
    {
        static Account current();

        QString authToken;
        bool isLumaro = false;

        // Both members are compared, so a new membership flag under the same token also counts as
        // a changed account.
        friend bool operator==(const Account &, const Account &) = default;
    };

    void updateTexts() override;
    void showLanguageNote();
    void makeCells();
    void updateNavigationItems();
    void updateTableViewFields();
    void openPictures();
    void actionDismiss();
    bool navigationControllerShouldPopOnBackButton(UINavigationController &navigation) override;

    std::shared_ptr<UITableViewCell> ownCellForRow(const IndexPath &path) const;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void textFieldDidBeginEditing(UITextField &field) override;
    void textFieldDidEndEditing(UITextField &field) override;

    // ResvanaProcess1Proceed.cpp
    void actionProceed() override;
    ResvanaOrder currentOrder() override;
    bool checkRequiredFields();
    bool checkContactFormats();
    void askToVerifyEmail();
    void proceedWithVerifiedEmail();
    void reserveWithoutCard();
    void pushStepTwo();
    void resvanaDidFail(const ResvanaFailure &failure) override;

    // ResvanaProcess1Changes.cpp
    bool hasSubmitted() const;
    // Without didFail, a failed load just leaves the user on the form.
    void reloadPrices(FormPrices::Dialog dialog, std::function<void()> didFail = {});
    void travelPurposeUpdated() override;
    void actionShowAddRoomController();
    // Cancelling adds no room, so the loaded prices still fit the selection.
    void roomSelectionControllerWillCancel() override {}
    // Another room changes the total, which must be loaded again before the user can proceed.
    void roomSelectionControllerDidAddRoom() override { reloadPrices(FormPrices::Dialog::None); }
    void actionLogin();
    void actionLogout();
    void reloadIfAccountChanged();
    void leaveStepTwo();

    // Read once at construction, so that the cancel button and the action for adding rooms agree
    // for as long as the screen exists.
    const bool modalRoomSelectionExperimentActive_;
    GuestFormFields fields_;
    FormPrices prices_;
    // Belongs to the latest request for offers. The next change of account replaces it.
    RequestHandle offersRequest_;
    // Starts with the account at construction, so a sign-in before the first appearance is noticed
    // in viewWillAppear.
    Account account_ = Account::current();
    std::shared_ptr<ResvanaDetailHotelCell> hotelCell_;
    std::shared_ptr<RZResvanaProcessLumaroBenefitsCell> lumaroBenefitsCell_;
    // Null until the user first reaches step two, and again after a change of account.
    std::shared_ptr<ResvanaProcess2ViewController> nextVC_;
    Subscription addonChanges_, profileChanges_;
};
