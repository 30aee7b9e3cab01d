#pragma once

#include "Core/DataModel/Times/RZTime.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

#include <QDate>

class UILabel;

// A day of a stay, with the property's times for it.
struct StayDay
{
    QDate day;
    std::optional<RZTime> from = {}, until = {};
};

// The check-in or check-out column of a reservation's page.
class ResvanaDateView : public FrameLayoutView
{
public:
    enum class Type { Checkin, Checkout };

    explicit ResvanaDateView(Type type);

    // The last line has the weekday with the earliest check-in or latest check-out time, or any known range of times.
    void setDate(const StayDay &date, bool showsRange);

protected:
    QSizeF arrange(const FrameLayout &layout) const override;
    QString defaultAccessibilityLabel() const override;

private:
    QString rangeText(const StayDay &date) const;

    const Type type_;
    const std::shared_ptr<UILabel> titleLabel_, dayAndMonthLabel_, dayOfWeekAndTimeLabel_;
};
