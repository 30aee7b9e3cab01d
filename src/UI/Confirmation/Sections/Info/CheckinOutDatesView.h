#pragma once

#include "Platform/Views/UIStackView.h"

#include <QDate>

class BigDateView;

// The first and the last day of a stay, as two calendar pages.
class CheckinOutDatesView : public UIStackView
{
public:
    enum class DatesSize { Big, Smaller };

    explicit CheckinOutDatesView(DatesSize size = DatesSize::Big);

    // The time may be empty.
    void setCheckinDate(QDate day, const QString &time);
    void setCheckoutDate(QDate day, const QString &time);

private:
    const std::shared_ptr<BigDateView> checkinDateView_, checkoutDateView_;
};
