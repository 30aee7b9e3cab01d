/*
 * Moves the keyboard focus through one section's fields and, at either end, hands over to the rest
 * of the form. A move starts from currentResponder_, which is set as a cell is about to be edited.
 * The neighbour is looked up in chainedFields(), or asked of the root data source when the section
 * has none left. The result is a responder that scrolls to the field and starts the editor of its
 * cell. The section also remembers the cell being edited and one open popover, so that
 * endEditing() can close both.
 */
#include "iPadUI/Reserving/Editable/RZEditableDetailsDataSource.h"

#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIWindow.h"

RZEditableDetailsDataSource::RZEditableDetailsDataSource(std::shared_ptr<Resvana> stay)
    : resvana_(std::move(stay)), accessoryViewToolbar_(std::make_shared<KeyboardAccessoryToolbar>())
{
    setSections({Section()});
    accessoryViewToolbar_->sizeToFit();
    accessoryViewToolbar_->setToolBarDelegate(this);
}

void RZEditableDetailsDataSource::endEditing(bool animated)
{
    dismissPopoverAnimated(animated);
    // Reaches only the cell that didEditResvanaDetail() recorded; endEditingInForm() goes through
    // the window and so covers other sections too.
    if (editingCell_)
        editingCell_->endEditingWithResignFirstResponder(true);
}

void RZEditableDetailsDataSource::endEditingInForm()
{
    if (const UITableView *table = tableView(); table && table->window())
        table->window()->endEditing(true);
}

void RZEditableDetailsDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // Comes before the base class handles the tap, so a popover opened by that handling is not
    // dismissed here.
    endEditing(true);
    RZFieldListDataSource::tableViewDidSelectRowAtIndexPath(table, path);
}

// Fields

RZEditableDetailsDataSource::Detail
RZEditableDetailsDataSource::makeDetail(ResvanaDetailBase::Definition definition) const
{
    return std::make_shared<ResvanaDetailIPad>(std::move(definition), resvana_);
}

// Finds only what chainedFields() lists at the moment, so a field that cannot be edited now gives
// null. The listed details must not be null themselves, as they are dereferenced here.
RZEditableDetailsDataSource::Detail RZEditableDetailsDataSource::detailWithFieldName(const QString &fieldName) const
{
    for (const ChainedField &field : chainedFields()) {
        if (field.detail->fieldName() == fieldName)
            return field.detail;
    }
    return nullptr;
}

QString RZEditableDetailsDataSource::textOfOtherField(const QString &fieldName)
{
    if (!rootDataSource_)
        return {};
    const auto detail = rootDataSource_->editableDetailsDataSourceResvanaDetailWithFieldName(*this, fieldName);
    return detail ? detail->text() : QString();
}

QString RZEditableDetailsDataSource::bookerName()
{
    return RZFullName::fullNameWithFirstName(textOfOtherField(FieldName::firstName),
                                             textOfOtherField(FieldName::lastName));
}

std::shared_ptr<DoubleDetailCell> RZEditableDetailsDataSource::doubleDetailCellAtIndexPath(const IndexPath &path)
{
    UITableView *table = tableView();
    return table ? std::dynamic_pointer_cast<DoubleDetailCell>(table->cellForRowAtIndexPath(path)) : nullptr;
}

// Moving the focus

bool RZEditableDetailsDataSource::refineInputForField(const Field &field)
{
    // A Field may hold something other than a detail. A null pointer is then looked up, which
    // matches no chained field, and the result is false, as it is for an unknown name.
    const auto *detail = std::get_if<std::shared_ptr<ResvanaDetailBase>>(&field);
    const Responder responder = makeResponderForDetail(detail ? detail->get() : nullptr);
    return responder && responder->becomeResponder();
}

bool RZEditableDetailsDataSource::refineInputForFieldWithName(const QString &fieldName)
{
    return refineInputForField(detailWithFieldName(fieldName));
}

RZEditableDetailsDataSource::Responder
RZEditableDetailsDataSource::nextResponderForResponding(const RZResvanaProcessResponding &asker)
{
    return responderNextTo(chainedFields(), asker, &RZResvanaProcessResponding::nextResponderForResponding);
}

RZEditableDetailsDataSource::Responder
RZEditableDetailsDataSource::previousResponderForResponding(const RZResvanaProcessResponding &asker)
{
    std::vector<ChainedField> chain = chainedFields();
    // Going back is going forward through the reversed chain, so a section entered backwards
    // starts at its last field.
    std::ranges::reverse(chain);
    return responderNextTo(chain, asker, &RZResvanaProcessResponding::previousResponderForResponding);
}

RZEditableDetailsDataSource::Responder RZEditableDetailsDataSource::responderNextTo(
    const std::vector<ChainedField> &chain, const RZResvanaProcessResponding &asker,
    Responder (RZResvanaProcessResponding::*askRoot)(const RZResvanaProcessResponding &))
{
    // Another asker is entering this section, so it gets the first field of the chain, or nothing
    // if the chain is empty. Only a question from the section itself depends on the current field.
    if (&asker != this)
        return chain.empty() ? std::nullopt : makeResponderForDetail(chain.front().detail.get());
    if (!currentResponder_)
        return std::nullopt;
    const auto isCurrent = [this](const ChainedField &field) { return field.detail == currentResponder_->detail; };
    // In a chain of A, B and C, B is 2 before the end and is followed by C. C is 1 before the end,
    // and a field missing from the chain gives 0, so both go on to the root.
    if (const auto current = std::ranges::find_if(chain, isCurrent); chain.end() - current > 1)
        return makeResponderForDetail(std::next(current)->detail.get());
    return rootDataSource_ ? (rootDataSource_.get()->*askRoot)(*this) : std::nullopt;
}

RZEditableDetailsDataSource::Responder
RZEditableDetailsDataSource::makeResponderForDetail(const ResvanaDetailBase *detail)
{
    for (const ChainedField &field : chainedFields()) {
        // The responder carries a copy of the field with its path, so it knows the row's position
        // as of now and has to be made anew after rows have moved.
        if (field.detail.get() == detail)
            return {{guarded(this, [this, field] { editDetail(field.detail, field.path); }), field.detail}};
    }
    return std::nullopt;
}

void RZEditableDetailsDataSource::editDetail(const Detail &detail, const IndexPath &path)
{
    UITableView *table = tableView();
    if (!table)
        return;
    // Editing starts before the scroll has ended, so that keys typed right after Tab reach the new field.
    UIView::animate(0.25, [&] { table->scrollToRowAtIndexPath(path, UITableViewScrollPosition::Middle, false); });
    // The cell is looked up after the scroll because a row has one only while it is on screen. If
    // there is still none, nothing is edited.
    if (const auto cell = doubleDetailCellAtIndexPath(path))
        cell->actionEdit(detail);
}

void RZEditableDetailsDataSource::focus(const Responder &responder)
{
    if (responder)
        responder->becomeResponder();
    else
        endEditing(true);
}

void RZEditableDetailsDataSource::updateAccessoryViewToolbarState()
{
    // Both look-ups start from currentResponder_, so it must be set before this runs; without it
    // both buttons are disabled.
    accessoryViewToolbar_->setPreviousEnabled(previousResponderForResponding(*this).has_value());
    accessoryViewToolbar_->setNextEnabled(nextResponderForResponding(*this).has_value());
}

void RZEditableDetailsDataSource::didPressDoneButton(UIBarButtonItem &)
{
    currentResponder_.reset();
    endEditing(true);
}

// The cells' events

void RZEditableDetailsDataSource::willEditResvanaDetail(const Detail &detail, DoubleDetailCell &cell)
{
    cell.setToolbarAccessoryView(accessoryViewToolbar_);
    cell.editingField()->setReturnKeyType(UIReturnKeyType::Next);
    // A detail that chainedFields() leaves out clears the current responder, and the next and
    // previous buttons then just end the editing.
    currentResponder_ = makeResponderForDetail(detail.get());
}

void RZEditableDetailsDataSource::didEditResvanaDetail(const Detail &, DoubleDetailCell &cell)
{
    editingCell_ = &cell;
    updateAccessoryViewToolbarState();
}

void RZEditableDetailsDataSource::willEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &)
{
    // The card decides which other fields are shown.
    if (detail->type() == ResvanaDetailType::StoredCard || detail->type() == ResvanaDetailType::CardType)
        notifyDidReloadData();
}

void RZEditableDetailsDataSource::didEndEditingResvanaDetail(const Detail &detail, DoubleDetailCell &)
{
    if (rootDataSource_)
        rootDataSource_->editableDetailsDataSourceDidChangeResvanaDetail(*this, detail);
    editingCell_ = nullptr;
}

// A field with a popover never became the current responder, so this starts from the field that asks.
void RZEditableDetailsDataSource::shouldEditResvanaDetailAfter(const Detail &detail, DoubleDetailCell &)
{
    currentResponder_ = makeResponderForDetail(detail.get());
    focus(nextResponderForResponding(*this));
}

void RZEditableDetailsDataSource::didLeaveResvanaDetail(const Detail &detail, DoubleDetailCell &cell, bool goesBack)
{
    PluggedIn<FocusNavigation>::get().moveOnFrom(cell.controlFor(detail), goesBack);
}

// Popovers

IPadPopoverViewController &RZEditableDetailsDataSource::makePopover(const std::shared_ptr<UIViewController> &content)
{
    // One popover is kept at a time. The caller should use the returned reference only until
    // popOver_ is replaced or dismissed.
    dismissPopoverAnimated(true);
    popOver_ = std::make_shared<IPadPopoverViewController>(content);
    popOver_->setDelegate(this);
    return *popOver_;
}

void RZEditableDetailsDataSource::dismissPopoverAnimated(bool animated)
{
    // popOver_ is emptied before the popover is told to close, so a notice sent back meanwhile
    // finds no match. The local pointer keeps the popover alive during the call.
    if (const auto popover = std::exchange(popOver_, nullptr))
        popover->dismissPopoverAnimated(animated);
}

void RZEditableDetailsDataSource::popoverControllerDidDismissPopover(UIPopoverController &popover)
{
    // A late notice from a popover that has since been replaced must not drop the new one.
    if (&popover == popOver_.get())
        popOver_.reset();
}
