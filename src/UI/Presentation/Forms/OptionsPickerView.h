/*
 * Declares a picker whose choices are identified by a key while their titles are shown. A user's
 * selection arrives through the picker callback, which stores the key before it notifies the
 * option delegate.
 */
#pragma once

#include "Platform/TextInput/Pickers/UIPickerView.h"

#include <QVariant>

class OptionsPickerView;

class OptionPickerViewDelegate
{
public:
    virtual ~OptionPickerViewDelegate() = default;
    virtual void optionPickerDidChange(OptionsPickerView &picker) = 0;
};

// A picker for options that have a key and a title.
class OptionsPickerView : public UIPickerView, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    struct Option
    {
        // Compared for equality to find the option's row, so each option needs its own.
        QVariant key;
        QString title;
    };

    explicit OptionsPickerView(const QRectF &frame = {});

    const std::vector<Option> &options() const { return options_; }
    void setOptions(std::vector<Option> options);
    const QVariant &selectedOption() const { return selectedOption_; }
    // An unknown key is stored but doesn't move the picker.
    void setSelectedOption(const QVariant &key);
    // Separate from the base class's setDelegate(), which the constructor points at this object
    // and which must stay that way.
    void setOptionPickerDelegate(Weak<OptionPickerViewDelegate> delegate) { delegate_ = std::move(delegate); }

protected:
    // Protected, unlike the callbacks below, so that an override can still call this version.
    void pickerViewDidSelectRow(UIPickerView &, int row, int) override;

private:
    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return int(options_.size()); }
    double pickerViewWidthForComponent(UIPickerView &, int) override { return 280; }
    std::shared_ptr<UIView> pickerViewViewForRow(UIPickerView &, int row, int,
                                                 const std::shared_ptr<UIView> &reusing) override;

    std::vector<Option> options_;
    // May hold a key that no current option has, until matching options are set.
    QVariant selectedOption_;
    Weak<OptionPickerViewDelegate> delegate_;
};
