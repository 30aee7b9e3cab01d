/*
 * Declares the screen for the reservation form together with what it remembers between events: the
 * order being edited, the account the fields were filled for, and whether a reservation has been
 * made. The reservation itself is shared with the data source, so what the sections save is seen
 * through `stay()`.
 */
#pragma once

#include "Core/Reserving/Submission/ResvanaOrder.h"
#include "Platform/Foundation/Subscriptions.h"
#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Reserving/SubmissionFlow.h"
#include "iPadUI/Root/IPadViewController.h"

class RZDefaultDataSourceDelegate;
class RZResvanaProcessDataSource;
class TabletFormView;
class UIButton;

// The tablet's reservation form, shown in a sheet.
class RZResvanaProcessViewController : public IPadViewController, public ReservationFormScreen
{
public:
    // `shouldReloadHotel` runs when the reservation has been made, or an offer is gone.
    RZResvanaProcessViewController(ResvanaOrder order, std::function<void()> shouldReloadHotel);

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    class TableUpdater;

    // What the form's starting values depend on.
    struct Account
    {
        static Account current();
        friend bool operator==(const Account &, const Account &) = default;

        // Signing in can count as two changes: {true, false} before the profile is there and
        // {true, true} after it, each of which loads the form again.
        bool isSignedIn = false, hasProfile = false;
        QString email;
    };

    bool hasMenuButtons() const override { return false; }
    Resvana &stay() const { return *order_.stay; }

    void observeChanges();
    void roomsDidChange();
    void didLoadContentWithError(const Error &error);
    void close();

    void addAccountButton();
    void setUserProfileIcon();
    void actionUserLogin();
    void accountMayHaveChanged();

    void actionConfirm();
    void submissionDidFail(const ResvanaFailure &failure);
    void leadToRefusedField(const ResvanaFailure &failure);

    // Has to stay declared before dataSource_, which is built from its stay.
    ResvanaOrder order_;
    const std::shared_ptr<RZResvanaProcessDataSource> dataSource_;
    const std::function<void()> shouldReloadHotel_;
    std::shared_ptr<SubmissionFlow> submission_;
    std::shared_ptr<TabletFormView> formView_;
    std::shared_ptr<RZDefaultDataSourceDelegate> tableUpdater_;
    std::shared_ptr<UIButton> myResvanaButton_;
    RZUserProfileAvatar avatar_;
    // Lags behind the current account while a submission is busy.
    Account account_ = Account::current();
    const Subscription userChange_;
    // Keeps a finished reservation from being tracked as going back.
    bool hasReserved_ = false;
    Subscriptions changes_;
    Subscription nextRoomsReload_;
};
