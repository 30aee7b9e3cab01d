#pragma once

#include "Core/Support/CurrencyCode.h"
#include "Platform/TextInput/Pickers/UIPickerView.h"

class CurrencyPickerDelegate
{
public:
    virtual ~CurrencyPickerDelegate() = default;
    virtual void currencyDidChange() = 0;
};

// A wheel with the property's own currency, the popular currencies and all others, with dividers between them.
class SectionedCurrencyPicker : public UIPickerView, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    explicit SectionedCurrencyPicker(const QRectF &frame = {});

    void setViewDelegate(Weak<CurrencyPickerDelegate> delegate) { viewDelegate_ = std::move(delegate); }
    void selectCurrentCurrency();
    // Switches to the selected currency. The picker doesn't have to outlive the download of the rates.
    void setCurrency();

private:
    struct Row
    {
        enum class Kind { HotelCurrency, Divider, Currency } kind;
        CurrencyCode currency = {};
    };

    static std::vector<Row> makeRows();
    void leaveDivider();

    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return int(rows_.size()); }
    double pickerViewWidthForComponent(UIPickerView &, int) override { return 280; }
    double pickerViewRowHeightForComponent(UIPickerView &, int) override { return 44; }
    std::shared_ptr<UIView> pickerViewViewForRow(UIPickerView &, int row, int component,
                                                 const std::shared_ptr<UIView> &reusing) override;
    void pickerViewDidSelectRow(UIPickerView &, int, int) override { leaveDivider(); }

    const std::vector<Row> rows_ = makeRows();
    int lastRow_ = 0;
    Weak<CurrencyPickerDelegate> viewDelegate_;
};
