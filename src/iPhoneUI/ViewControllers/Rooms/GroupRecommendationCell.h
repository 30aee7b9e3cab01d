#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;
class UIButton;
class UIStackView;

// The rooms recommended for a group, with their total and a button that reserves them. Self-sizing.
class GroupRecommendationCell : public UITableViewCell
{
public:
    explicit GroupRecommendationCell(std::function<void()> reserve);

    void show(const Hotel &hotel, int numberOfNights, TravelPurpose purpose);

private:
    void showBonusPoints(qint64 points, TravelPurpose purpose);

    const std::shared_ptr<UILabel> recommendationLabel_, totalPriceLabel_, bonusPointsNameLabel_,
        bonusPointsCountLabel_;
    const std::shared_ptr<UIStackView> items_;
    const std::shared_ptr<UIView> bonusPointsView_;
    const std::shared_ptr<UIButton> reserveButton_;
};
