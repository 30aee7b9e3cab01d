#pragma once

#include "Platform/Controls/UILabel.h"

class CAShapeLayer;

// A bubble above a property that mentions the user's own stay there. Its arrow points down, outside the bounds.
class HotelSearchResultBookedBeforeLabel : public UIView
{
public:
    static constexpr double arrowLength = 8, arrowWidth = 19;

    HotelSearchResultBookedBeforeLabel();

    // The arrow's offset from the leading edge.
    void setArrowPosition(double position);
    // The date may be in the past or the future.
    void setLastCheckin(QDate day);

    void layoutSubviews() override;

private:
    explicit HotelSearchResultBookedBeforeLabel(const std::shared_ptr<CAShapeLayer> &bubble);
    QPainterPath bubblePath() const;

    const std::shared_ptr<CAShapeLayer> bubble_;
    const std::shared_ptr<UILabel> label_ = std::make_shared<UILabel>();
    double arrowPosition_ = 0;
};
