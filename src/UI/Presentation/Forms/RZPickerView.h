/*
 * Declares a picker that shows strings in a single column and reports a chosen one with its index.
 * Rows and titles are read straight from the stored list, so replacing the list has to be followed
 * by a reload, as setItems() does.
 */
#pragma once

#include "Platform/TextInput/Pickers/UIPickerView.h"

#include <QStringList>

class RZPickerView;

class RZPickerViewDelegate
{
public:
    virtual ~RZPickerViewDelegate() = default;
    virtual void pickerViewDidSelectItem(RZPickerView &picker, const QString &item, int index) = 0;
};

// A picker for a list of strings.
class RZPickerView : public UIPickerView, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    explicit RZPickerView(const QRectF &frame = {});

    const QStringList &items() const { return items_; }
    void setItems(const QStringList &items);
    void setRzDelegate(Weak<RZPickerViewDelegate> delegate) { rzDelegate_ = std::move(delegate); }

private:
    int numberOfComponentsInPickerView(UIPickerView &) override { return 1; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int) override { return int(items_.size()); }
    // For a row outside the list, value() returns an empty string.
    QString pickerViewTitleForRow(UIPickerView &, int row, int) override { return items_.value(row); }
    void pickerViewDidSelectRow(UIPickerView &, int row, int) override;

    QStringList items_;
    Weak<RZPickerViewDelegate> rzDelegate_;
};
