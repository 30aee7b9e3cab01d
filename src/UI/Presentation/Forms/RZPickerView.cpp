#include "UI/Presentation/Forms/RZPickerView.h"

RZPickerView::RZPickerView(const QRectF &frame) : UIPickerView(frame)
{
    setDataSource(this);
    setDelegate(this);
}

void RZPickerView::setItems(const QStringList &items)
{
    items_ = items;
    reloadAllComponents();
}

void RZPickerView::pickerViewDidSelectRow(UIPickerView &, int row, int)
{
    // The items may have shrunk while the picker was still spinning.
    if (rzDelegate_ && row >= 0 && row < items_.size())
        rzDelegate_->pickerViewDidSelectItem(*this, items_[row], row);
}
