/*
 * Feeds the form's table from sections_ and answers its taps. A row belongs either to
 * specialRows_, which is asked first for both cell and height, or to a field, whose cell lives in
 * cells_ and is used again after each reload. detailsCellFor() makes such a cell on first demand
 * and has updateCellOfDetail() fill it with the field's present texts and style. A reload during
 * editing takes a longer path that puts the keyboard, text and selection back.
 */
#include "Platform/Views/UIWindow.h"
#include "UI/ReservationForm/Cells/DetailsTableCellConfiguration.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormInformation.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"

void ResvanaProcessViewController::reloadTable()
{
    if (const auto edited = editedDetail())
        reloadTableWhileEditing(edited);
    else
        detailsTable().reloadData();
    // Comes after the reload, when sections_ is what the table shows. The map owns both field and
    // cell, so an entry left here would keep a removed field alive as long as the form.
    std::erase_if(cells_,
                  [this](const auto &entry) { return !indexPathForResvanaDetail(sections_, entry.first.get()); });
}

// A reload ends the editing. The unfinished text must be neither checked nor trimmed.
void ResvanaProcessViewController::reloadTableWhileEditing(const std::shared_ptr<ResvanaDetail> &detail)
{
    UITextField &field = *detail->textField();
    // Must come before the text and selection are read, so that both are saved as they stand once
    // composing has ended.
    field.endComposing();
    const UIWindow::FocusChange keepsKeyboard(*field.window());
    const QString text = field.text();
    const TextRange selection = field.selectedRange();
    // Without a delegate, the end of editing during the reload does not reach
    // textFieldDidEndEditing(). The delegate is back before selectDetail(), so the new start of
    // editing is reported as usual.
    field.setDelegate(nullptr);
    detailsTable().reloadData();
    field.setDelegate(this);
    selectDetail(detail);
    // The reload can refill the field through updateTexts(), so the saved text goes in last. The
    // selection follows it, because a range such as 3 to 5 fits only the text it was taken from.
    field.setText(text);
    field.setSelectedRange(selection);
}

int ResvanaProcessViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_[size_t(section)].rows.size());
}

std::shared_ptr<UITableViewCell> ResvanaProcessViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                              const IndexPath &path)
{
    if (auto special = specialRows_.cellForRow(sections_, path))
        return special;
    return detailsCellFor(resvanaDetailAt(sections_, path));
}

const std::shared_ptr<DetailsTableCell> &
ResvanaProcessViewController::detailsCellFor(const std::shared_ptr<ResvanaDetail> &detail)
{
    // The entry must be in the map before updateCellOfDetail() runs, which looks the cell up there
    // and does nothing if it is missing. The returned reference points into the map and is good
    // until the entry is erased.
    auto &cell = cells_[detail];
    if (!cell)
        cell = std::make_shared<DetailsTableCell>();
    updateCellOfDetail(detail);
    return cell;
}

static DetailsTableCellStyle cellStyleFor(const ResvanaDetail &detail)
{
    // A required field that was never checked keeps the default look even while it is empty. One
    // marked Invalid loses the red style once isValid() is true, and also while it is being
    // edited.
    const bool wasChecked =
        detail.shouldValidate() || detail.validationState() == ResvanaDetail::ValidationState::Invalid;
    if (wasChecked && !detail.textField()->isEditing() && !detail.isValid())
        return DetailsTableCellStyle::Invalid;
    return detail.isOptional() ? DetailsTableCellStyle::Optional : DetailsTableCellStyle::Default;
}

void ResvanaProcessViewController::updateCellOfDetail(const std::shared_ptr<ResvanaDetail> &detail)
{
    const auto found = cells_.find(detail);
    // A field not yet shown has no cell to update. detailsCellFor() fills the cell when it makes
    // one.
    if (found == cells_.end())
        return;
    DetailsTableCell &cell = *found->second;
    detail->updateTexts();
    configureDetailsCell(cell, *detail, this);
    cell.setStyle(cellStyleFor(*detail));
    // All fields share one toolbar, whose buttons act on whichever field is being edited.
    detail->textField()->setInputAccessoryView(accessoryViewToolbar_);
}

double ResvanaProcessViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const double width = table.bounds().width();
    if (const auto special = specialRows_.cellForRow(sections_, path))
        return special->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height();
    const auto detail = resvanaDetailAt(sections_, path);
    // The cell is filled before it is measured, so the height fits its current texts. A row that
    // is neither special nor a field gets 44.
    return detail ? detailsCellFor(detail)->heightForWidth(width) : 44;
}

QString ResvanaProcessViewController::tableViewTitleForHeaderInSection(UITableView &, int section)
{
    return sections_[size_t(section)].title;
}

std::shared_ptr<UIView> ResvanaProcessViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return specialRows_.headerForSection(sections_[size_t(section)]);
}

double ResvanaProcessViewController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    const auto header = specialRows_.headerForSection(sections_[size_t(section)]);
    // A section without a header view of its own gets a height of 1.
    return header ? header->systemLayoutSizeFitting({table.bounds().width(), 0}, UILayoutPriorityRequired).height() : 1;
}

IndexPath ResvanaProcessViewController::tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto detail = resvanaDetailAt(sections_, path);
    // An empty path refuses the selection, so a tap on an add-on or on a row without a field opens
    // nothing here.
    return detail && detail->type() != ResvanaDetailType::Addon ? path : IndexPath();
}

void ResvanaProcessViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (const auto detail = resvanaDetailAt(sections_, path))
        openDetail(detail);
}

void ResvanaProcessViewController::tableViewAccessoryButtonTappedForRowWithIndexPath(UITableView &,
                                                                                     const IndexPath &path)
{
    const auto detail = resvanaDetailAt(sections_, path);
    if (!detail)
        return;
    if (detail->type() == ResvanaDetailType::CVC)
        actionInfoCVC();
    else
        showExplanationForType(detail->type());
}
