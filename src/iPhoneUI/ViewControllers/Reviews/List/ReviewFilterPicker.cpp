/*
 * Lets the user choose one reviewer filter in a sheet with a picker wheel. show() fills the picker
 * with the filter titles and hands the chosen filter to the callback when the sheet closes.
 */
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewFilterPicker.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Presentation/Forms/RZPickerView.h"

void ReviewFilterPicker::show(UIView &container, const ReviewerFilter &current, Picked picked)
{
    // While a sheet is open, a second call returns here and its callback is dropped.
    if (std::exchange(isShown_, true))
        return;
    QStringList titles;
    for (const ReviewerFilter &filter : ReviewerFilter::all())
        titles += filter.title();
    const auto picker = std::make_shared<RZPickerView>();
    picker->setAutoresizingMask(FlexibleWidth);
    picker->setItems(titles);
    // The current filter is found by its title, so titles must be distinct.
    picker->selectRow(int(titles.indexOf(current.title())), 0);

    pickerSheet_ = std::make_shared<RZModalActionViewPresenter>(
        [this, picker, picked = std::move(picked)](RZModalActionViewPresenter &) {
            // Cleared first, so isShown() is already false inside the callback.
            isShown_ = false;
            picked(ReviewerFilter::all().at(size_t(picker->selectedRowInComponent(0))));
        });
    pickerSheet_->setTitle(translatedStringForTag("filters"), false);
    pickerSheet_->setDismissButtonTitle(translatedStringForTag("done"));
    pickerSheet_->setActionView(picker);
    pickerSheet_->showModalToView(container);
}

void ReviewFilterPicker::dismiss(bool animated)
{
    if (isShown_)
        pickerSheet_->dismissActionViewAnimated(animated);
}
