/*
 * Declares a wheel control that inherits its options and selection from SortPickerSetup and
 * implements the hooks through which that base reports changes.
 */
#pragma once

#include "Platform/TextInput/Pickers/UIPickerView.h"
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

// A picker of sort orders. "selectedSort" is observable. Shown only in the catalogue.
class SortPicker : public UIPickerView,
                   public SortPickerSetup,
                   public UIPickerViewDataSource,
                   public UIPickerViewDelegate
{
public:
    explicit SortPicker(const QRectF &frame = {});

private:
    // Reloads the rows only. The stored selection stays as it was, even if its type has just been
    // hidden.
    void sortOptionsDidChange() override { reloadAllComponents(); }
    void selectedSortDidChange() override;
    // With a single component, the component arguments below carry no information.
    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int component) override;
    double pickerViewWidthForComponent(UIPickerView &, int component) override;
    std::shared_ptr<UIView> pickerViewViewForRow(UIPickerView &, int row, int component,
                                                 const std::shared_ptr<UIView> &reusing) override;
    void pickerViewDidSelectRow(UIPickerView &, int row, int component) override;
};
