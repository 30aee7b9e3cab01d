#pragma once

#include "Core/Reserving/Fields/ResvanaDetailIPad.h"
#include "Core/Reserving/Sections/RZEditableDetailsRootDataSource.h"
#include "Core/Reserving/Sections/RZFieldsValidating.h"
#include "Core/Reserving/Sections/RZResvanaDataSource.h"
#include "Core/Reserving/Sections/RZResvanaDataSourceMutating.h"
#include "Core/Reserving/Sections/RZResvanaProcessResponding.h"
#include "UI/DataSources/RZFieldListDataSource.h"
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"

// The form, as its sections see it.
class EditableSectionsRoot : public RZEditableDetailsRootDataSource, public RZResvanaProcessResponding
{
};

// The base of the tablet form's sections that hold fields. A subclass sets its rows and lists its chainedFields(); this
// class moves the focus through them. It starts with one empty table section.
class RZEditableDetailsDataSource : public RZFieldListDataSource,
                                    public DoubleDetailCellDelegate,
                                    public KeyboardAccessoryToolbarDelegate,
                                    public UIPopoverControllerDelegate,
                                    public RZResvanaDataSource,
                                    public RZResvanaDataSourceMutating,
                                    public RZResvanaProcessResponding,
                                    public RZFieldsValidating
{
public:
    using Detail = std::shared_ptr<ResvanaDetailIPad>;

    explicit RZEditableDetailsDataSource(std::shared_ptr<Resvana> stay);

    const std::shared_ptr<Resvana> &resvana() const final { return resvana_; }
    void setRootDataSource(Weak<EditableSectionsRoot> root) { rootDataSource_ = std::move(root); }

    // Removes what only the user who typed it may see, except what loadContent() replaces.
    virtual void forgetUser() {}
    // A field of another section has changed.
    virtual void didUpdateDetail(const ResvanaDetailBase &) {}
    Detail detailWithFieldName(const QString &fieldName) const;
    void endEditing(bool animated);
    // Whichever section has the keyboard gives it up.
    void endEditingInForm();

    void invalidateLayout() override {}
    void save() override {}
    std::optional<Failure> validateFields() override { return std::nullopt; }
    bool refineInputForField(const Field &field) override;
    bool refineInputForFieldWithName(const QString &fieldName) override;

    Responder nextResponderForResponding(const RZResvanaProcessResponding &asker) override;
    Responder previousResponderForResponding(const RZResvanaProcessResponding &asker) override;
    Responder currentResponder() const final { return currentResponder_; }
    void setCurrentResponder(Responder responder) final { currentResponder_ = std::move(responder); }

    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

protected:
    struct ChainedField
    {
        Detail detail;
        IndexPath path; // of the DoubleDetailCell that shows it
    };

    // The fields that can be edited now, in the order of the keyboard's next button.
    virtual std::vector<ChainedField> chainedFields() const { return {}; }
    void editDetail(const Detail &detail, const IndexPath &path);

    Detail makeDetail(ResvanaDetailBase::Definition definition) const;
    // From the form's contact fields.
    QString bookerName();
    // Null unless the row is on screen and is such a cell.
    std::shared_ptr<DoubleDetailCell> doubleDetailCellAtIndexPath(const IndexPath &path);

    // Dismisses the previous one. The caller sizes and presents the result.
    IPadPopoverViewController &makePopover(const std::shared_ptr<UIViewController> &content);
    void dismissPopoverAnimated(bool animated);
    void popoverControllerDidDismissPopover(UIPopoverController &popover) override;

    void willEditResvanaDetail(const Detail &detail, DoubleDetailCell &cell) override;
    void didEditResvanaDetail(const Detail &, DoubleDetailCell &cell) override;
    void willEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &) override;
    void didEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &) override;
    void shouldEditResvanaDetailAfter(const Detail &detail, DoubleDetailCell &) override;
    void didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool goesBack) override;
    void doubleDetailCellWillPresentPopover(DoubleDetailCell &, UIPopoverController &) override { endEditingInForm(); }

private:
    // The text of another section's field; empty if there is none.
    QString textOfOtherField(const QString &fieldName);
    Responder makeResponderForDetail(const ResvanaDetailBase *detail);
    Responder responderNextTo(const std::vector<ChainedField> &chain, const RZResvanaProcessResponding &asker,
                              Responder (RZResvanaProcessResponding::*askRoot)(const RZResvanaProcessResponding &));
    void updateAccessoryViewToolbarState();
    void focus(const Responder &responder);

    void didPressNextButton(UIBarButtonItem &) override { focus(nextResponderForResponding(*this)); }
    void didPressPreviousButton(UIBarButtonItem &) override { focus(previousResponderForResponding(*this)); }
    void didPressDoneButton(UIBarButtonItem &) override;

    const std::shared_ptr<Resvana> resvana_;
    const std::shared_ptr<KeyboardAccessoryToolbar> accessoryViewToolbar_;
    Weak<EditableSectionsRoot> rootDataSource_;
    Responder currentResponder_;
    Weak<DoubleDetailCell> editingCell_;
    std::shared_ptr<IPadPopoverViewController> popOver_;
};
