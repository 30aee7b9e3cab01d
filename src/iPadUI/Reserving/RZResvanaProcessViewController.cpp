/*
 * Runs the tablet's reservation form from loading to submission. The order holds the reservation
 * that the data source's sections edit; notifications about the hotel, the rooms, the prices and
 * the account bring the form up to date. Confirming validates the fields, saves them to the
 * reservation and passes the order to the submission flow. While that flow is busy, changes of
 * rooms and account are put off, and a failure makes up for them before the user is led to the
 * refused field. Dismissing the sheet takes the form's data out of the reservation again.
 */
#include "iPadUI/Reserving/RZResvanaProcessViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/VisibleViewController.h"
#include "UI/Reserving/RZResvanaProcessErrorHandler.h"
#include "UI/Rooms/ReservationHandOff.h"
#include "iPadUI/Reserving/RZResvanaProcessDataSource.h"
#include "iPadUI/Reserving/TabletFormTracking.h"
#include "iPadUI/Reserving/TabletFormView.h"

// Fades rows and sections in and out, but refreshes them without animation, and hands load errors
// to the form.
class RZResvanaProcessViewController::TableUpdater : public RZDefaultDataSourceDelegate
{
public:
    // Needs the form's view, so it can't be made before loadView().
    explicit TableUpdater(RZResvanaProcessViewController &form)
        : RZDefaultDataSourceDelegate(form.formView_->tableView()), form_(form)
    {
        using enum RZDataSourceChange;
        for (const RZDataSourceChange change : {InsertedItems, RemovedItems, InsertedSections, RemovedSections})
            setAnimation(UITableViewRowAnimation::Fade, change);
        for (const RZDataSourceChange change : {RefreshedItems, RefreshedSections})
            setAnimation(UITableViewRowAnimation::None, change);
    }

    void dataSourceDidLoadContentWithError(RZDataSource &, const Error &error) override
    {
        form_.didLoadContentWithError(error);
    }

private:
    RZResvanaProcessViewController &form_;
};

RZResvanaProcessViewController::RZResvanaProcessViewController(ResvanaOrder order,
                                                               std::function<void()> shouldReloadHotel)
    : order_(std::move(order)), dataSource_(std::make_shared<RZResvanaProcessDataSource>(order_.stay)),
      shouldReloadHotel_(std::move(shouldReloadHotel)),
      userChange_(AccountSession::onUserChange([this] { dataSource_->forgetUser(); }))
{
    // roomsDidChange compares the reservation's hotel with the one kept here.
    order_.selection = StaySelection(stay());
    const auto didReserve = [this](const RZCompletedResvana &) {
        hasReserved_ = true;
        shouldReloadHotel_();
    };
    // Saves first, so that the flow gets what the fields hold at the moment it asks.
    const auto currentOrder = [this] {
        dataSource_->save();
        return order_;
    };
    submission_ = std::make_shared<SubmissionFlow>(
        *this,
        SubmissionFlow::Callbacks{.currentOrder = currentOrder,
                                  .didReserve = didReserve,
                                  .didFail = [this](const auto &failure) { submissionDidFail(failure); },
                                  .shouldLeave = [this] { close(); }});
}

void RZResvanaProcessViewController::loadView()
{
    formView_ = std::make_shared<TabletFormView>(stay());
    setView(formView_);
}

void RZResvanaProcessViewController::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    addAccountButton();
    observeChanges();
    formView_->confirmButton().onTap(guarded(this, [this] {
        actionConfirm();
        TabletFormTracking::didTapConfirm(stay());
    }));

    // The sections have their rows before the table first asks for them.
    dataSource_->resetContent();
    dataSource_->loadContent();
    UITableView &table = formView_->tableView();
    // The delegate is set after the first load, whose changes would otherwise be played on a table
    // that has no data source yet.
    tableUpdater_ = std::make_shared<TableUpdater>(*this);
    dataSource_->setDelegate(tableUpdater_);
    // Views are registered before the table gets its source, as it dequeues them by identifier
    // from then on.
    dataSource_->registerReusableViewsWithTableView(table);
    table.setDataSource(dataSource_);
    table.setDelegate(dataSource_);
    TabletFormTracking::didLoad();
}

void RZResvanaProcessViewController::observeChanges()
{
    const auto setNeedsReloadRooms = [this] {
        // A delay of 0 puts the reload in a later turn of the main queue, and the assignment
        // replaces one still waiting, so notifications about the hotel and the rooms in a row lead
        // to one reload.
        nextRoomsReload_ = DispatchQueue::main().after(0, [this] { roomsDidChange(); });
    };
    changes_.on({RZResvanaObjectHotelChangedNotification, RZResvanaObjectRoomsChangedNotification},
                setNeedsReloadRooms);
    changes_.on(RZResvanaPriceBreakdownDidChangeNotification, [this] { formView_->updateConfirmButton(stay()); });
    changes_.on(UserProfileChangedNotification, [this] { accountMayHaveChanged(); });
}

void RZResvanaProcessViewController::roomsDidChange()
{
    if (submission_->isBusy())
        return;
    // The sections were chosen for the hotel at construction, so the form can't follow a change to
    // another one and closes.
    if (orEmpty(stay().hotel()).hotel_id != order_.selection.hotelID)
        return close();
    // The order goes to the submission, so its selection has to follow the rooms.
    order_.selection = StaySelection(stay());
    if (currentlyVisibleViewController().get() == this) // no alert is open, which may say the same
        showLostRooms(stay(), guarded(this, [this] { close(); }));
    dataSource_->reloadRoomsAndPrices();
}

void RZResvanaProcessViewController::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    submission_->screenWillAppear();
    if (auto *sheet = dynamic_cast<IPadModelViewController *>(navigationController(*this)))
        sheet->setBackButtonTitle("back_to_hotel");
    TabletFormTracking::willAppear(stay());
}

void RZResvanaProcessViewController::viewDidAppear(bool animated)
{
    IPadViewController::viewDidAppear(animated);
    TabletFormTracking::didAppear(stay());
}

void RZResvanaProcessViewController::viewWillDisappear(bool animated)
{
    view()->endEditing(true);
    IPadViewController::viewWillDisappear(animated);
    // The view also disappears when another screen covers it, and then the form must keep its
    // data.
    if (!navigationController(*this) || !navigationController(*this)->isBeingDismissed())
        return;
    if (!hasReserved_)
        TabletFormTracking::didGoBack();
    // The observers and the waiting reload go first, so that the clearing below can't set off an
    // update of a form that is closing.
    changes_.clear();
    nextRoomsReload_ = {};
    dataSource_->cancelPrices();
    stay().resetDataAddedAtResvanaProcess();
    // Without a card, a late save() passes the card section over.
    stay().creditCard = nullptr;
}

void RZResvanaProcessViewController::didLoadContentWithError(const Error &error)
{
    // Worked out now, as the error is a reference that may be gone when the closure runs.
    const auto closed = [this, isRefused = isServerRefusal(error)] {
        if (isRefused)
            shouldReloadHotel_();
        close();
    };
    RZResvanaProcessErrorHandler::handleError(error, guarded(this, closed));
}

// The presenter also dismisses whatever is above the form.
void RZResvanaProcessViewController::close()
{
    if (const auto presenter = presentingViewController())
        presenter->dismissViewController(true);
}

// The account

RZResvanaProcessViewController::Account RZResvanaProcessViewController::Account::current()
{
    const RZUserProfileService &service = RZUserProfileService::instance();
    return {service.isAuthenticated(), service.userProfile() != nullptr, service.authEmail()};
}

void RZResvanaProcessViewController::addAccountButton()
{
    myResvanaButton_ = std::make_shared<UIButton>();
    myResvanaButton_->setFrame({0, 0, 44, 44});
    setAccessibilityText(*myResvanaButton_, "my_account_ios");
    myResvanaButton_->onTap(guarded(this, [this] { actionUserLogin(); }));
    navigationItem(*this).setRightBarButtonItem(std::make_shared<UIBarButtonItem>(myResvanaButton_));
    setUserProfileIcon();
}

void RZResvanaProcessViewController::setUserProfileIcon()
{
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    avatar_.style.defaultAvatarImage = iconImage("ricon-avatar", 22, Qt::white);
    avatar_.fetchUserIcon([this](const UIImage &image) { myResvanaButton_->setImage(image); });
}

void RZResvanaProcessViewController::actionUserLogin()
{
    view()->endEditing(true);
    if (!account_.isSignedIn)
        TabletFormTracking::didTapSignIn();
    // accountMayHaveChanged hides this popover once the account has changed.
    open(*this, AccountScreenRoute{[this](const auto &screen) { showPopover(screen, myResvanaButton_, {375, 600}); }});
}

// The profile is also reloaded after a reservation or a saved card; the form must stay as it is then.
void RZResvanaProcessViewController::accountMayHaveChanged()
{
    setUserProfileIcon();
    // account_ keeps its old value while the flow is busy, so that submissionDidFail can still see
    // the difference and call this again.
    if (submission_->isBusy() || account_ == Account::current())
        return;
    account_ = Account::current();
    hidePopover();
    view()->endEditing(true);
    dataSource_->resetContent();
    dataSource_->loadContent();
}

// Submitting

void RZResvanaProcessViewController::actionConfirm()
{
    if (submission_->isBusy())
        return;
    view()->endEditing(true);
    // The submission refuses a past check-in, and no field can mend that.
    if (!isCheckinDateAllowed(stay()))
        return submission_->confirmAndBook(order_);
    if (const auto failure = dataSource_->validateFields()) {
        // The field is copied into the closure and gets the focus when the message is closed.
        showMessage(failure->message, translatedStringForTag("form_incomplete_title"), translatedStringForTag("OK"), {},
                    guarded(this, [this, field = failure->field](int) { dataSource_->refineInputForField(field); }));
        return TabletFormTracking::didFailValidation(failure->field);
    }
    dataSource_->save();
    submission_->confirmAndBook(order_);
}

// The checks go from the widest change to the narrowest: another account loads the whole form
// again, lost offers close it, missing prices reload the rooms, and after that a single field can
// be asked about.
void RZResvanaProcessViewController::submissionDidFail(const ResvanaFailure &failure)
{
    // The account and the offers may have changed during the request, when the form didn't follow them.
    if (account_ != Account::current())
        return accountMayHaveChanged();
    if (failure.isAboutOffers()) {
        shouldReloadHotel_();
        open(*this, AvailabilityRoute{order_.stay->hotel()}); // closes the form
        return;
    }
    // roomsDidChange returns early while the flow is busy, so a change that took the prices away
    // is dealt with here.
    if (!stay().priceBreakdown())
        roomsDidChange();
    leadToRefusedField(failure);
}

void RZResvanaProcessViewController::leadToRefusedField(const ResvanaFailure &failure)
{
    using enum ResvanaFailure::Kind;
    switch (failure.kind()) {
    case CardNumber: dataSource_->refineInputForFieldWithName(FieldName::cardNumber); break;
    case CardExpiry: dataSource_->refineInputForFieldWithName(FieldName::expiryDate); break;
    case CardType: dataSource_->refineInputForFieldWithName(FieldName::cardType); break;
    case CardCVC:
        // If no section takes the field by name, the reservation's card itself is tried as the
        // field.
        if (!dataSource_->refineInputForFieldWithName(FieldName::cvc))
            dataSource_->refineInputForField(std::shared_ptr<const CreditCard>(stay().creditCard));
        break;
    // Other failures point to no field, so the focus stays where it is.
    default: break;
    }
}
