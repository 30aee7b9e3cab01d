/*
 * Shows the options kept by SortPickerSetup as a wheel of labels, with the picker as its own data
 * source and delegate. A row chosen by the user goes to setSelectedSort, whose hook selects the
 * matching row and reports the change to observers.
 */
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPicker.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

SortPicker::SortPicker(const QRectF &frame) : UIPickerView(frame)
{
    setDataSource(this);
    setDelegate(this);
}

void SortPicker::selectedSortDidChange()
{
    selectRow(selectedRow(), 0);
    didChange("selectedSort");
}

int SortPicker::pickerViewNumberOfRowsInComponent(UIPickerView &, int)
{
    return int(sortOptions().size());
}

double SortPicker::pickerViewWidthForComponent(UIPickerView &, int)
{
    return 280;
}

std::shared_ptr<UIView> SortPicker::pickerViewViewForRow(UIPickerView &, int row, int,
                                                         const std::shared_ptr<UIView> &reusing)
{
    // A missing view or one of another class gives null here, and a new label is made. A reused
    // label keeps its style and needs only its text.
    auto label = std::dynamic_pointer_cast<UILabel>(reusing);
    if (!label) {
        label = std::make_shared<UILabel>();
        label->setFont(resvanaHeading1Bold());
        label->setTextAlignment(TextAlignment::Center);
        label->setNumberOfLines(2);
        label->setMinimumScaleFactor(0.7);
    }
    label->setText(sortTypeName(sortOptions()[size_t(row)]));
    return label;
}

void SortPicker::pickerViewDidSelectRow(UIPickerView &, int row, int)
{
    // Rows and options share their indices, as the row count comes from the same list.
    setSelectedSort(sortOptions()[size_t(row)]);
}
