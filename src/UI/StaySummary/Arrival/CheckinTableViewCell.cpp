/*
 * Shows the chosen arrival time in a table cell and lets the user change it. The choice is an
 * index into checkinItems(), where 0 means no known time and a higher index n stands for the hour
 * n - 1. A phone's picker updates the cell at each selection and reports through changeBlock_ when
 * the sheet calls back, while a tablet's list does both on one tap.
 */
#include "UI/StaySummary/Arrival/CheckinTableViewCell.h"

#include "Core/DataModel/Times/RZTime.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "UI/StaySummary/Arrival/RZCheckinPopoverViewController.h"

// Hours from 24 on belong to the next day: 25 gives the range from RZTime(1) to RZTime(2),
// followed by the next_day text. Hour 23 ends at RZTime(24), because 1 is added after the
// remainder is taken.
static QString arrivalRangeFrom(int hour)
{
    constexpr int day = 24;
    const QString range = RZTime(hour % day).description() + " - " + RZTime(hour % day + 1).description();
    return hour < day ? range : joinedTexts(range, translatedStringForTag("next_day"));
}

CheckinTableViewCell::CheckinTableViewCell(ChangeBlock changeBlock) : changeBlock_(std::move(changeBlock))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    styleNavySubtitle(*textLabel());
    setCheckinTime(0);
}

QStringList CheckinTableViewCell::checkinItems()
{
    // Hours 0 to 25 make 26 ranges, so the list has 27 items with the first one.
    constexpr int lastHour = 25;
    QStringList items{translatedStringForTag("ios_rhpb_check_in_idk")};
    for (int hour = 0; hour <= lastHour; ++hour)
        items << arrivalRangeFrom(hour);
    return items;
}

void CheckinTableViewCell::setCheckinTime(int index)
{
    checkinTime_ = index;
    // An index outside the list gives an empty text, because value() checks the range.
    textLabel()->setText(checkinItems().value(index));
}

void CheckinTableViewCell::openPickerCheckin(const std::shared_ptr<UIView> &sender)
{
    if (Device::isTablet())
        showPopover(sender);
    else
        showSheet(*sender);
}

void CheckinTableViewCell::showSheet(UIView &view)
{
    const auto picker = std::make_shared<RZPickerView>(QRectF(0, 0, view.bounds().width(), 216));
    picker->setItems(checkinItems());
    picker->selectRow(checkinTime_, 0, false);
    picker->setRzDelegate(this);

    // A sheet still on screen is dismissed before its pointer is replaced.
    if (sheet_ && sheet_->isBeingPresented())
        sheet_->dismissActionViewAnimated(false);
    sheet_ = std::make_shared<RZModalActionViewPresenter>(
        guarded(this, [this](RZModalActionViewPresenter &) { changeBlock_(*this); }));
    sheet_->setDismissButtonTitle(translatedStringForTag("done"));
    sheet_->setTitle(translatedStringForTag("ios_rhpb_bp_select_arrival"), false);
    sheet_->setActionView(picker);
    sheet_->showModalToView(view);
}

void CheckinTableViewCell::showPopover(const std::shared_ptr<UIView> &anchor)
{
    const auto didSelect = guarded(this, [this](int index) {
        // The time is stored first, so that changeBlock_ can read it from the cell.
        setCheckinTime(index);
        changeBlock_(*this);
        popover_->dismissPopoverAnimated(true);
    });
    const auto list = std::make_shared<RZCheckinPopoverViewController>(checkinItems(), checkinTime_, didSelect);
    popover_ = std::make_shared<IPadPopoverViewController>(list);
    popover_->setPopoverContentSize(list->preferredContentSize());
    popover_->presentPopoverAtView(anchor);
}
