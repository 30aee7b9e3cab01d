#pragma once

#include "Platform/Controls/UILabel.h"

class CAShapeLayer;

// A bubble over a property that tells the user of their own stay there. Its arrow points down, out of the view.
class HotelSearchResultBookedBeforeLabel : public UIView
{
public:
    static constexpr double arrowLength = 8, arrowWidth = 19;

    HotelSearchResultBookedBeforeLabel();

    // Where the arrow points, from where reading begins.
    void setArrowPosition(double position);
    // The stay can be over or still to come.
    void setLastCheckin(QDate day);

    void layoutSubviews() override;

private:
    explicit HotelSearchResultBookedBeforeLabel(const std::shared_ptr<CAShapeLayer> &bubble);
    QPainterPath bubblePath() const;

    const std::shared_ptr<CAShapeLayer> bubble_;
    const std::shared_ptr<UILabel> label_ = std::make_shared<UILabel>();
    double arrowPosition_ = 0;
};
