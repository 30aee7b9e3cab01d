#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

#include <QDate>

class UIButton;
class UILabel;

// A tile that shows a date with a large day of the month.
class RZUFILandingPageIpadDateView : public SSVContainerView
{
public:
    RZUFILandingPageIpadDateView();
    const Fields &fields() const override;

    // The title names the date for accessibility.
    void setDate(QDate date, const QString &title);
    void onTap(std::function<void()> action);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();

    std::shared_ptr<UILabel> dayLabel_, dateLabel_, monthYearLabel_;
    std::shared_ptr<UIButton> actionButton_;
};
