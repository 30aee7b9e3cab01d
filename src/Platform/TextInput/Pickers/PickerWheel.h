#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/Pickers/TypeAhead.h"

#include <map>

// One scrollable wheel of a picker. Snaps to a row.
class PickerWheel : public UIScrollView, public UIScrollViewDelegate
{
public:
    struct Rows
    {
        int count = 0;
        double height = 0;
        std::function<std::shared_ptr<UIView>(int row, const std::shared_ptr<UIView> &reusing)> view;
        std::function<QString(int row)> name; // the accessibility label
        std::function<void(int row)> picked;  // called for user selections only
        std::function<bool(const QKeyEvent &event)> takesKey;
    };

    PickerWheel();

    void setRows(const Rows &rows);
    int numberOfRows() const { return rows_.count; }
    int selectedRow() const { return selected_; }
    // Whether the wheel is still moving, and will stop at this row.
    bool isTurningTo(int row) const { return row == selected_ && (isDecelerating() || glideTarget()); }
    void selectRow(int row, bool animated);
    // Null if the row isn't visible.
    std::shared_ptr<UIView> viewForRow(int row) const;

    void layoutSubviews() override;
    // A notch of the mouse wheel turns the picker by one row.
    bool scrollBy(const QPointF &delta, bool animated) override;
    // Shows the wheel, not another row of it.
    void scrollIntoView(const QRectF &rect) override { UIView::scrollIntoView(rect); }
    // The arrow keys turn the wheel, and typing finds a row by the start of its name.
    bool canBecomeFirstResponder() const override { return true; }
    bool keyPressed(const QKeyEvent &event) override;
    void accessibilityIncrement() override { pick(selected_ + 1); }
    void accessibilityDecrement() override { pick(selected_ - 1); }

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override { return rows_.count > 0 ? rows_.name(selected_) : QString(); }
    unsigned defaultAccessibilityTraits() const override { return TraitAdjustable; }

private:
    void scrollViewDidScroll(UIScrollView &) override;
    void scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target) override;
    void scrollViewDidEndDragging(UIScrollView &, bool willDecelerate) override;
    void scrollViewDidEndDecelerating(UIScrollView &) override { settle(); }
    void scrollViewDidEndScrollingAnimation(UIScrollView &) override { settle(); }

    double offsetOf(int row) const { return row * rows_.height - contentInset().top; }
    int rowAt(double offset) const;
    void pick(int row);
    void pickAtOnce(int row);
    void pickTypedRow();
    void settle();
    void placeRow(UIView &view, double distance);

    Rows rows_;
    int selected_ = -1;
    bool isTurnedByUser_ = false; // and the row hasn't been reported yet
    double scrolled_ = 0;         // by a trackpad, since the last row
    TypeAhead typeAhead_;
    std::map<int, std::shared_ptr<UIView>> seen_;
    std::vector<std::shared_ptr<UIView>> spare_;
};
