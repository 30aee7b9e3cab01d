/*
 * Declares a country wheel that is its own data source and delegate, so its rows come straight
 * from names_. It can serve a form field, a separate delegate or both, and holds each weakly, so
 * neither is kept alive by the picker.
 */
#pragma once

#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

class CountryPicker;

class CountryPickerDelegate
{
public:
    virtual ~CountryPickerDelegate() = default;
    // Comes after selectedCountry_ and the connected field have been updated, so both can be read
    // here.
    virtual void countryPickerDidChange(CountryPicker &picker) = 0;
};

// A wheel of all countries, with their flags.
class CountryPicker : public UIPickerView,
                      public UIPickerViewDataSource,
                      public UIPickerViewDelegate,
                      public ResvanaDetailPicker
{
public:
    explicit CountryPicker(const QRectF &frame = {});

    const CountryCode &selectedCountry() const { return selectedCountry_; }
    // An unknown country selects the first one.
    void setSelectedCountry(const CountryCode &country);
    void setCountryPickerDelegate(Weak<CountryPickerDelegate> delegate) { delegate_ = std::move(delegate); }

    void updatePickerFromResvanaDetail(ResvanaDetailBase &detail) override;
    void updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const override;

private:
    // Names and their order depend on the language, so the list is rebuilt around the same
    // country.
    void languageDidChange() override { selectRowOf(selectedCountry_); }
    void selectRowOf(const CountryCode &country);
    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return int(names_.size()); }
    // Matches the height that CountryPickerRow arranges itself in.
    double pickerViewRowHeightForComponent(UIPickerView &, int) override { return 44; }
    QString pickerViewTitleForRow(UIPickerView &, int row, int) override { return names_.value(row); }
    std::shared_ptr<UIView> pickerViewViewForRow(UIPickerView &, int row, int,
                                                 const std::shared_ptr<UIView> &reusing) override;
    void pickerViewDidSelectRow(UIPickerView &, int row, int) override;

    // Its order is the order of the rows: an index here is a row number.
    QStringList names_;
    CountryCode selectedCountry_;
    Weak<CountryPickerDelegate> delegate_;
    Weak<ResvanaDetailBase> currentDetail_;
};
