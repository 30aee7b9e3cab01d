#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/ReservationForm/Fields/InputTimer.h"
#include "UI/Reserving/SubmissionFlow.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormPickerSheet.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormSections.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessView.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/SpecialRows.h"

class DetailsTableCell;
class RoomBedConfigurationsActionSheetPresenter;

// The base of the phone's reservation forms and of the stored-card manager: a table of fields and a proceed button. A
// subclass fills sections(), and overrides the table's callbacks for rows of its own.
class ResvanaProcessViewController : public UIViewController,
                                     public UITableViewDataSource,
                                     public UITableViewDelegate,
                                     public UITextFieldDelegate,
                                     public ReservationFormScreen,
                                     public SideMenuInteraction,
                                     public KeyboardAccessoryToolbarDelegate,
                                     public KeyboardResizedViewDelegate
{
public:
    explicit ResvanaProcessViewController(std::shared_ptr<Resvana> resvana);

    const std::shared_ptr<Resvana> &resvana() const { return resvana_; }
    const std::shared_ptr<RZReservationFlowTrackingContext> &reservationFlowTrackingContext() const
    {
        return trackingContext_;
    }
    void setReservationFlowTrackingContext(std::shared_ptr<RZReservationFlowTrackingContext> context)
    {
        trackingContext_ = std::move(context);
    }

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    bool interactionCanStartWithTouch(const UITouch &) override { return false; }

protected:
    virtual void actionProceed() = 0;
    virtual void travelPurposeUpdated() {}
    virtual void creditCardTypePickerDidSelectCardType(const CreditCardType &) {}

    // Update or reload the table after a change.
    FormSections &sections() { return sections_; }
    const FormSections &sections() const { return sections_; }
    std::shared_ptr<ResvanaDetail> makeDetail(const ResvanaDetail::Definition &definition) const;
    // The field being edited keeps the keyboard.
    void reloadTable();

    // These load the view.
    ResvanaProcessView &formView() { return static_cast<ResvanaProcessView &>(*view()); }
    UITableView &detailsTable() { return *formView().detailsTable; }

    // Scrolls to the field and does what a tap on its row does.
    void selectDetail(const std::shared_ptr<ResvanaDetail> &detail);
    // The next or previous field for text or with a picker. Returns false if there is none.
    bool selectNeighbour(FormDirection direction);
    void endEditing();

    // If the number is invalid, shows an alert that leads to its field, and returns false.
    bool validateCreditCardNumberDetails();
    // Without a field, it is a plain alert.
    void showErrorForDetail(const Error &error, const std::shared_ptr<ResvanaDetail> &detail);
    void showValidationMessage(const QString &message) { formView().validationView->show(message); }

    // Call it whenever the rooms are shown anew. Only this selection can be reserved.
    void rememberShownSelection() { shownSelection_ = StaySelection(*resvana_); }
    bool showsSelection() const { return shownSelection_ == StaySelection(*resvana_); }
    // The stay is at another property now. Leave the form then.
    bool isOutdated() const;
    void leaveForm();
    void returnToRoomSelection();

    // Makes this the form that is open. Not for a screen above it, which reserves nothing.
    void becomeOpenForm() { submission_.screenWillAppear(); }
    // With what the fields hold now, valid or not.
    virtual ResvanaOrder currentOrder();
    // Call it when the fields are valid and saved in the reservation.
    void confirmAndBook();
    // From confirmAndBook() until a failure, and for good after a success.
    bool isSubmitting() const { return submission_.isBusy(); }
    // Runs when the failure's alert has been dismissed.
    virtual void resvanaDidFail(const ResvanaFailure &failure);
    virtual void didReserve() {}

    void actionInfoCVC();
    virtual void showCCManager();

    int numberOfSectionsInTableView(UITableView &) override { return int(sections_.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewAccessoryButtonTappedForRowWithIndexPath(UITableView &, const IndexPath &path) override;

    void textFieldDidBeginEditing(UITextField &field) override;
    void textFieldDidEndEditing(UITextField &field) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override;

private:
    void didPressNextButton(UIBarButtonItem &) override { selectNeighbour(FormDirection::Next); }
    void didPressPreviousButton(UIBarButtonItem &) override { selectNeighbour(FormDirection::Previous); }
    void didPressDoneButton(UIBarButtonItem &) override { endEditing(); }
    void keyboardResizedViewAnimateKeyboardAppearance(KeyboardResizedView &view, bool keyboardIsShown) override;

    const std::shared_ptr<DetailsTableCell> &detailsCellFor(const std::shared_ptr<ResvanaDetail> &detail);
    void reloadTableWhileEditing(const std::shared_ptr<ResvanaDetail> &detail);
    void updateCellOfDetail(const std::shared_ptr<ResvanaDetail> &detail);
    void scrollToDetail(const ResvanaDetail *detail);
    void openDetail(const std::shared_ptr<ResvanaDetail> &detail);
    void showPicker(const std::shared_ptr<ResvanaDetail> &detail);
    void pickerDidClose(const std::shared_ptr<ResvanaDetail> &detail, FormPickerSheet::Exit exit);
    void showBedConfigurations(const std::shared_ptr<ResvanaDetail> &detail);
    UIView &viewForSheets();
    std::shared_ptr<ResvanaDetail> editedDetail() const;

    const std::shared_ptr<Resvana> resvana_;
    std::shared_ptr<RZReservationFlowTrackingContext> trackingContext_;
    FormSections sections_;
    // Each field keeps its cell, because moving a text field to another would end its editing.
    std::map<std::shared_ptr<ResvanaDetail>, std::shared_ptr<DetailsTableCell>> cells_;
    SpecialRows specialRows_;
    Weak<ResvanaDetail> selectedDetail_; // the field being edited, or the last one
    const std::shared_ptr<KeyboardAccessoryToolbar> accessoryViewToolbar_;
    std::shared_ptr<FormPickerSheet> pickerSheet_;
    std::shared_ptr<RoomBedConfigurationsActionSheetPresenter> bedConfigurations_;
    InputTimer inputTimer_;
    StaySelection shownSelection_;
    SubmissionFlow submission_;
};
