#pragma once

#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Presentation/Forms/RZPickerView.h"

class IPadPopoverViewController;
class RZModalActionViewPresenter;

// The expected time of arrival, with its picker.
class CheckinTableViewCell : public UITableViewCell, public RZPickerViewDelegate
{
public:
    // Called when the choice is final.
    using ChangeBlock = std::function<void(CheckinTableViewCell &)>;

    explicit CheckinTableViewCell(ChangeBlock changeBlock);

    // "I don't know", then each hour from midnight until 2 o'clock of the next day.
    static QStringList checkinItems();
    // An index into checkinItems().
    int checkinTime() const { return checkinTime_; }
    void setCheckinTime(int index);

    // A phone shows a sheet over the view, and a tablet a popover that points at it.
    void openPickerCheckin(const std::shared_ptr<UIView> &sender);

private:
    void languageDidChange() override { setCheckinTime(checkinTime_); }
    void showSheet(UIView &view);
    void showPopover(const std::shared_ptr<UIView> &anchor);
    void pickerViewDidSelectItem(RZPickerView &, const QString &, int index) override { setCheckinTime(index); }

    const ChangeBlock changeBlock_;
    int checkinTime_ = 0;
    std::shared_ptr<RZModalActionViewPresenter> sheet_;
    std::shared_ptr<IPadPopoverViewController> popover_;
    const Subscription userChange_ = AccountSession::onUserChange([this] { setCheckinTime(0); });
};
