#pragma once

#include "Platform/Text/AttributedString.h"

#include <memory>

class QKeyEvent;
class UIPickerView;
class UIView;

class UIPickerViewDataSource
{
public:
    virtual ~UIPickerViewDataSource() = default;
    virtual int numberOfComponentsInPickerView(UIPickerView &) = 0;
    virtual int pickerViewNumberOfRowsInComponent(UIPickerView &, int component) = 0;
};

// A row is a title, plain or attributed, or a view.
class UIPickerViewDelegate
{
public:
    virtual ~UIPickerViewDelegate() = default;
    // 0 selects the default.
    virtual double pickerViewWidthForComponent(UIPickerView &, int /*component*/) { return 0; }
    virtual double pickerViewRowHeightForComponent(UIPickerView &, int /*component*/) { return 0; }
    virtual QString pickerViewTitleForRow(UIPickerView &, int /*row*/, int /*component*/) { return {}; }
    virtual AttributedString pickerViewAttributedTitleForRow(UIPickerView &picker, int row, int component)
    {
        return pickerViewTitleForRow(picker, row, component);
    }
    // The view to reuse may be null.
    virtual std::shared_ptr<UIView> pickerViewViewForRow(UIPickerView &, int /*row*/, int /*component*/,
                                                         const std::shared_ptr<UIView> & /*reusing*/)
    {
        return nullptr;
    }
    // Called when a wheel stops after the user has scrolled it.
    virtual void pickerViewDidSelectRow(UIPickerView &, int /*row*/, int /*component*/) {}
    // Called before a wheel handles the key. True if the delegate has handled it.
    virtual bool pickerViewKeyPressed(UIPickerView &, const QKeyEvent &) { return false; }
};
