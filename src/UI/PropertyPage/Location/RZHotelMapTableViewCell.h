#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row that shows the middle of a map, which keeps its expanded height while the row is lower.
// Shown only in the catalogue.
class RZHotelMapTableViewCell : public UITableViewCell
{
public:
    RZHotelMapTableViewCell(std::shared_ptr<UIView> mapView, std::function<void()> didTapMapView);

    double expandedHeight = 0, collapsedHeight = 0;

    // The "show on map" caption.
    void setShowLabel(bool shows);

    void layoutSubviews() override;

private:
    const std::shared_ptr<UIView> mapView_;
    const std::shared_ptr<UIView> topShadow_ = std::make_shared<UIView>(), bottomShadow_ = std::make_shared<UIView>();
    const std::shared_ptr<UILabel> showOnMapLabel_;
};
