#pragma once

#include "Platform/TextInput/Pickers/UIPickerViewDelegate.h"
#include "Platform/Views/UIView.h"

class PickerWheel;

// Wheels side by side, each with one selected row.
class UIPickerView : public UIView
{
public:
    static constexpr QSizeF defaultSize{320, 216};
    // An empty frame gets the default size.
    explicit UIPickerView(const QRectF &frame = {});

    void setDataSource(Weak<UIPickerViewDataSource> source);
    void setDelegate(Weak<UIPickerViewDelegate> delegate);
    void reloadAllComponents();
    void reloadComponent(int component);

    int numberOfComponents();
    int numberOfRowsInComponent(int component);
    // -1 if the component has no rows.
    int selectedRowInComponent(int component);
    // Doesn't call the delegate.
    void selectRow(int row, int component, bool animated = false);
    // Null if the row isn't visible.
    std::shared_ptr<UIView> viewForRow(int row, int component);

    // Focuses the first wheel. The left and right arrow keys move between the wheels.
    bool becomeFirstResponder() override;
    bool keyPressed(const QKeyEvent &event) override;

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    void loadIfNeeded();
    void load(int component);
    PickerWheel *wheel(int component);
    double widthOf(int component);
    std::shared_ptr<UIView> makeRow(int row, int component, const std::shared_ptr<UIView> &reusing);

    Weak<UIPickerViewDataSource> dataSource_;
    Weak<UIPickerViewDelegate> delegate_;
    std::vector<std::shared_ptr<PickerWheel>> wheels_;
    std::shared_ptr<UIView> upperLine_, lowerLine_;
    bool isLoaded_ = false; // loaded lazily: a picker may be its own delegate and still be under construction
};
