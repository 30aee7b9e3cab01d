/*
 * Shows the countries in alphabetical order and keeps the selected one in step with a form field.
 * Everything that selects by code goes through selectRowOf, which rebuilds the list and moves the
 * wheel. A pick by the user goes through pickerViewDidSelectRow, which updates the connected field
 * and then tells the delegate.
 */
#include "UI/ReservationForm/Pickers/CountryPicker.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ViewUtilities/ImageDrawing.h"

namespace {

class CountryPickerRow : public FrameLayoutView
{
public:
    CountryPickerRow()
    {
        flag_->setContentMode(UIViewContentMode::ScaleAspectFit);
        addSubviews({flag_, name_});
    }

    void show(const QString &name)
    {
        name_->setText(name);
        flag_->setImage(flagForCountry(CountryCode::withName(name).code()));
    }

private:
    QSizeF arrange(const FrameLayout &layout) const override
    {
        layout.place(*flag_, {20, 0, 22, 44});
        // The name starts 12 points after the flag, which ends at 42, and leaves 20 on the right:
        // a 320-point row gives it 246.
        layout.place(*name_, {54, 0, layout.width() - 74, 44});
        return {layout.width(), 44};
    }

    const std::shared_ptr<UIImageView> flag_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UILabel> name_ = styledLabel(resvanaBoldParagraph(), Qt::black, 2);
};

} // namespace

CountryPicker::CountryPicker(const QRectF &frame) : UIPickerView(frame)
{
    setDataSource(this);
    setDelegate(this);
    // No country is given, so the wheel falls back to its first row.
    selectRowOf({});
}

void CountryPicker::setSelectedCountry(const CountryCode &country)
{
    if (country != selectedCountry_)
        selectRowOf(country);
}

void CountryPicker::selectRowOf(const CountryCode &country)
{
    names_ = sortedAlphabetically(CountriesDB::instance().all()); // the language may have changed
    reloadAllComponents();
    if (names_.isEmpty())
        return;
    // indexOf gives -1 for a name that isn't listed, which max turns into row 0.
    const qsizetype row = std::max<qsizetype>(names_.indexOf(CountriesDB::instance().forCode(country.code())), 0);
    // Taken from the row and not from the argument, so after a fallback the selection still
    // matches what the wheel shows.
    selectedCountry_ = CountryCode::withName(names_[row]);
    selectRow(int(row), 0);
}

void CountryPicker::updatePickerFromResvanaDetail(ResvanaDetailBase &detail)
{
    setSelectedCountry(CountryCode::withName(detail.text()));
    currentDetail_ = &detail;
}

void CountryPicker::updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const
{
    // A company's country isn't the guest's, so it goes to the field alone.
    if (detail.fieldName() != FieldName::companyCountry)
        detail.stay()->guestDetails.country = selectedCountry_;
    detail.setCountryCode(selectedCountry_);
}

std::shared_ptr<UIView> CountryPicker::pickerViewViewForRow(UIPickerView &, int row, int,
                                                            const std::shared_ptr<UIView> &reusing)
{
    // The cast gives null both for no view and for one of another class; either way a new row is
    // made.
    auto view = std::dynamic_pointer_cast<CountryPickerRow>(reusing);
    if (!view)
        view = std::make_shared<CountryPickerRow>();
    view->show(names_[row]);
    return view;
}

void CountryPicker::pickerViewDidSelectRow(UIPickerView &, int row, int)
{
    // value() gives an empty name for a row outside the list, where an index would be invalid.
    selectedCountry_ = CountryCode::withName(names_.value(row));
    if (currentDetail_)
        updateResvanaDetailFromPicker(*currentDetail_.get());
    if (delegate_)
        delegate_->countryPickerDidChange(*this);
}
