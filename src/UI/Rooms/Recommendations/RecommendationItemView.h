#pragma once

#include "Platform/Views/UIStackView.h"

class RZGroupCellRecommendationExtraBedModel;
class RZGroupCellRecommendationRoomModel;
class UILabel;

// The lines of one recommended offer: its rooms, extra beds and baby cots, each with a price.
class RecommendationItemView : public UIStackView
{
public:
    RecommendationItemView();

    void show(const RZGroupCellRecommendationRoomModel &room);
    const std::shared_ptr<UILabel> &nameLabel() const { return nameLabel_; }

private:
    void addExtraBeds(const RZGroupCellRecommendationExtraBedModel &beds);
    void addLine(const std::shared_ptr<UILabel> &title, const QString &price, const QColor &priceColor,
                 const QString &subtitle);

    const std::shared_ptr<UILabel> nameLabel_;
};

// A title, and its price at the trailing edge.
std::shared_ptr<UIView> recommendationPriceRow(const std::shared_ptr<UILabel> &title,
                                               const std::shared_ptr<UILabel> &price);
