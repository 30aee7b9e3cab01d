#pragma once

#include "UI/ReservationForm/Fields/ResvanaDetail.h"
#include "UI/ReservationForm/Pickers/PickerHolderView.h"

class RZModalActionViewPresenter;

// Shows a field's picker in a bottom sheet. An empty field stays empty until the user turns the picker or confirms it.
class FormPickerSheet : public Object
{
public:
    using Exit = PickerHolderView::Exit;

    FormPickerSheet(std::shared_ptr<ResvanaDetail> detail, std::function<void(Exit)> didClose);

    void showInView(UIView &view);
    void dismiss() { close(Exit::Dismiss); }

private:
    void close(Exit exit);
    void presenterDidDismiss();

    const std::shared_ptr<ResvanaDetail> detail_;
    const std::function<void(Exit)> didClose_;
    const std::shared_ptr<RZModalActionViewPresenter> presenter_;
    Exit exit_ = Exit::Dismiss;
};

// Empty for most fields.
QString pickerSheetTitle(ResvanaDetailType type);
