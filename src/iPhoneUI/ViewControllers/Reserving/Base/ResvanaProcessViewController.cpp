/*
 * Runs the life of a reservation form, from loading its view to handing an order to submission_
 * and dealing with the outcome. Subclasses supply the fields and actionProceed(), check the input
 * and then call confirmAndBook(). A failure comes back through resvanaDidFail(), which leads to
 * the field at fault, back to the choice of rooms or out of the form. The reservation in resvana_
 * is shared with the fields, the special rows and the card screens, so the table is reloaded when
 * the form appears again.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"

#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Payment/Controls/CVCInfoViewController.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/ReservationForm/Cells/DetailsTableCell.h"

// The argument is moved from at once, so everything after it must use the member resvana_. That
// works because the header declares resvana_ before specialRows_.
ResvanaProcessViewController::ResvanaProcessViewController(std::shared_ptr<Resvana> resvana)
    : resvana_(std::move(resvana)), specialRows_(*this, resvana_, guarded(this, [this] { travelPurposeUpdated(); })),
      accessoryViewToolbar_(std::make_shared<KeyboardAccessoryToolbar>()),
      submission_(*this,
                  {
                      .currentOrder = [this] { return currentOrder(); },
                      .didReserve =
                          [this](const RZCompletedResvana &) {
                              cleanupUserFillsOutResvanaProcessForm();
                              didReserve();
                          },
                      .didFail = [this](const ResvanaFailure &failure) { resvanaDidFail(failure); },
                      .shouldLeave = [this] { leaveForm(); },
                  })
{
    setEdgesForExtendedLayout({});
    accessoryViewToolbar_->setToolBarDelegate(this);
    accessoryViewToolbar_->sizeToFit();
}

void ResvanaProcessViewController::loadView()
{
    // formView() casts the view to this type without a check, so a subclass that loads another
    // view must derive it from ResvanaProcessView.
    setView(std::make_shared<ResvanaProcessView>());
}

void ResvanaProcessViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    detailsTable().setDataSource(this);
    detailsTable().setDelegate(this);
    formView().tableContainer->setDelegate(this);
    formView().nextButton->onTap(guarded(this, [this] { actionProceed(); }));
    trackStage(7, "etlib_staged_experiment");
    trackExposure("et_aa_ios_bp_screen");
}

void ResvanaProcessViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Screens opened from here can change the reservation, so the rows are built anew at every
    // appearance.
    reloadTable();
}

void ResvanaProcessViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    detailsTable().flashScrollIndicators();
}

void ResvanaProcessViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Comes before hide(), because leaving a field can bring up the banner.
    endEditing();
    formView().validationView->hide();
}

void ResvanaProcessViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

std::shared_ptr<ResvanaDetail>
ResvanaProcessViewController::makeDetail(const ResvanaDetail::Definition &definition) const
{
    return std::make_shared<ResvanaDetail>(definition, resvana_);
}

void ResvanaProcessViewController::actionInfoCVC()
{
    endEditing();
    presentViewController(std::make_shared<CVCInfoViewController>(orEmpty(resvana_->creditCard).type.get()), true);
}

void ResvanaProcessViewController::showCCManager()
{
    // The card screen works on the same reservation, so a reload is enough to show the result.
    open(*this, StoredCardsRoute{.stay = resvana_, .finished = guarded(this, [this] { reloadTable(); })});
}

// Checks

bool ResvanaProcessViewController::validateCreditCardNumberDetails()
{
    // A reservation without a card is checked as if it had an empty one.
    const CreditCard &card = orEmpty(resvana_->creditCard);
    if (isCardNumberValid(card))
        return true;
    trackInvalidCardNumber(card);
    showErrorForDetail(fieldError(translatedStringForTag("ios_bp_invalid_credit_card_error_message")),
                       resvanaDetailOfType(sections_, ResvanaDetailType::CardNumber));
    return false;
}

void ResvanaProcessViewController::showErrorForDetail(const Error &error, const std::shared_ptr<ResvanaDetail> &detail)
{
    // The order matters: cellStyleFor() never gives the invalid style to a field being edited, so
    // editing has to end before the cell is updated.
    endEditing();
    // The alert says the same.
    formView().validationView->hide();
    updateCellOfDetail(detail);
    // The alert holds the field weakly, since the field may leave the form while the alert is
    // open.
    const auto leadToField = [this, field = Weak<ResvanaDetail>(detail)](int) { selectDetail(field.lock()); };
    showMessage(failureReason(error), error.message(), translatedStringForTag("OK"), {}, guarded(this, leadToField));
}

// Submitting

ResvanaOrder ResvanaProcessViewController::currentOrder()
{
    // Takes the selection remembered when the rooms were last shown, not the present one, so the
    // order says what the user saw.
    return {.path = ResvanaOrder::Path::PhoneForm,
            .stay = resvana_,
            .selection = shownSelection_,
            .trackingContext = trackingContext_};
}

void ResvanaProcessViewController::confirmAndBook()
{
    // Ends editing first, so that textFieldDidEndEditing() has dealt with the last field before
    // the order is built.
    endEditing();
    submission_.confirmAndBook(currentOrder());
}

bool ResvanaProcessViewController::isOutdated() const
{
    // A stay without a hotel is compared by the id of an empty hotel.
    return orEmpty(resvana_->hotel()).hotel_id != shownSelection_.hotelID;
}

void ResvanaProcessViewController::resvanaDidFail(const ResvanaFailure &failure)
{
    const auto selectFieldOfType = [this](ResvanaDetailType type) {
        selectDetail(resvanaDetailOfType(sections_, type));
    };
    using enum ResvanaFailure::Kind;
    // Failures tied to a card field select that field. For the kinds not listed, the alert already
    // shown is all that happens.
    switch (failure.kind()) {
    case CardNumber: return selectFieldOfType(ResvanaDetailType::CardNumber);
    case CardExpiry: return selectFieldOfType(ResvanaDetailType::ExpiryDate);
    case CardCVC: return selectFieldOfType(ResvanaDetailType::CVC);
    case CardType: return selectFieldOfType(ResvanaDetailType::CardType);
    case SelectionChanged: return leaveForm();
    case Combination:
    case PriceChanged:
    // All three cases share this line. The counts are cleared before going back, so that the rooms
    // are chosen afresh.
    case RoomFull: resvana_->clearBookedCountForAllRooms(); return returnToRoomSelection();
    default: return;
    }
}

void ResvanaProcessViewController::returnToRoomSelection()
{
    UINavigationController *navigation = navigationController(*this);
    if (!navigation)
        return;
    const auto screens = navigation->viewControllers();
    // The page of a single offer would offer the same room again.
    const auto showsRooms = std::find_if(screens.rbegin(), screens.rend(), [](const auto &screen) {
        const auto *choice = dynamic_cast<RoomChoosingScreen *>(screen.get());
        return choice ? choice->isRoomList() : !dynamic_cast<ReservationFormScreen *>(screen.get());
    });
    // If no screen qualifies, the form stays open.
    if (showsRooms != screens.rend())
        navigation->popToViewController(*showsRooms, true);
}

void ResvanaProcessViewController::leaveForm()
{
    // Without a navigation controller there is nothing to leave, and the call does nothing.
    UINavigationController *navigation = navigationController(*this);
    if (!navigation)
        return;
    // The chooser of cards may be open below the confirmation.
    if (const auto sheet = navigation->presentedViewController(); sheet && sheet->presentedViewController())
        navigation->dismissViewController(true);
    // Removes all screens above the root, this form among them. A single presented sheet is not
    // dismissed here; the dismissal above needs a second one on top of it.
    navigation->popToRootViewController(false);
}
