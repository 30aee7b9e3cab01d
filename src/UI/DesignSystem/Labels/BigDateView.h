/*
 * Declares a view that creates its four labels in the constructor and hands them out through
 * accessors, for the caller to fill.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UIFont;
class UILabel;

// A date styled like a tear-off calendar page. The caller sets the four texts.
class BigDateView : public UIView
{
public:
    explicit BigDateView(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &dayLabel() const { return dayLabel_; }
    const std::shared_ptr<UILabel> &monthLabel() const { return monthLabel_; }
    const std::shared_ptr<UILabel> &weekDayLabel() const { return weekDayLabel_; }

private:
    std::shared_ptr<UILabel> addLabel(double height, const UIFont &font, const QColor &color, double smallestScale);

    // The height taken by the rows so far. It must be 0 before the constructor's body runs,
    // because addLabel reads it and then advances it.
    double filledHeight_ = 0;
    std::shared_ptr<UILabel> titleLabel_, dayLabel_, monthLabel_, weekDayLabel_;
};
