#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Resvana;
class UILabel;

// The days of the stay: on one line if they fit, else on two.
class RZResvanaOverviewCheckInOutView : public FrameLayoutView
{
public:
    RZResvanaOverviewCheckInOutView();

    void setResvana(const Resvana &stay);

private:
    struct Day
    {
        explicit Day(const QString &name);

        QSizeF size() const;
        void place(const FrameLayout &layout, const QPointF &origin) const;

        const std::shared_ptr<UILabel> title, date;
    };

    QSizeF arrange(const FrameLayout &layout) const override;

    const Day checkIn_, checkOut_;
};
