#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A panel with a line and the distance that it covers on the map, in the user's unit.
class ScaleView : public UIView
{
public:
    explicit ScaleView(const QRectF &frame);

    // In kilometres per point.
    double distancePerPixel() const { return distancePerPixel_; }
    void setDistancePerPixel(double kilometres);
    bool useMiles() const { return useMiles_; }
    void setUseMiles(bool useMiles);

    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    QString textForLength(double points) const;

    const std::shared_ptr<UILabel> leftLabel_, rightLabel_;
    double distancePerPixel_ = 0;
    bool useMiles_;
    Subscription unitChanges_;
};
