#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONDestinationDetails.h"
#include "Platform/Views/UIView.h"

class MonthTile;
class RUISegmentedControl;
class RZInsetLabel;
class UILabel;
class UIStackView;

// When to visit a city: twelve months, and what the chosen one is like.
class MonthPicker : public UIView
{
public:
    // The months start with January.
    MonthPicker(const RZJSONList<RZJSONDestinationWhenToVisitDataPoint> &months, int month);

    int month() const { return month_; } // 1 to 12
    std::function<void()> monthChanged;

private:
    void setMonth(int month);
    void showMonths();
    void showDetails();

    const RZJSONList<RZJSONDestinationWhenToVisitDataPoint> months_;
    std::vector<std::shared_ptr<MonthTile>> tiles_;
    const std::shared_ptr<UILabel> title_;
    const std::shared_ptr<RZInsetLabel> best_;
    const std::shared_ptr<UILabel> weather_;
    const std::shared_ptr<UIStackView> facts_;
    const std::shared_ptr<RUISegmentedControl> scale_;
    int month_;
    Subscription unitChanges_;
};

// The first day to stay there: of that month's next occurrence, or today in the current month.
QDate firstDayIn(int month);
