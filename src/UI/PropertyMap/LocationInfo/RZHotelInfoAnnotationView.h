#pragma once

#include "Platform/MapView/MKAnnotationView.h"

class RZPopoverAnnotationBackgroundView;
class UILabel;

// A bubble above a property's pin, with its name and praise for its location.
class RZHotelInfoAnnotationView : public MKAnnotationView
{
public:
    RZHotelInfoAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier);

    void setAnnotation(const std::shared_ptr<MKAnnotation> &annotation) override;
    // From the annotation's coordinate to the arrow's tip.
    void setTipOffset(const QPointF &offset);
    // The room that stays free around the bubble inside the map, half of it on each side.
    void setOuterInset(const QSizeF &inset);
    // The frame with that room.
    QRectF alignmentFrame() const;

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void didMoveToSuperview() override { pinToMapViewSize(); }
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;

private:
    struct LabelSizes
    {
        QSizeF name{0, 0}, score{0, 0};
        double scoreTop = 0;
    };

    void showHotel();
    void pinToMapViewSize();
    LabelSizes labelSizesIn(const QSizeF &size) const;

    const std::shared_ptr<RZPopoverAnnotationBackgroundView> backgroundView_;
    const std::shared_ptr<UILabel> hotelNameLabel_, locationReassuranceScoreLabel_;
    QPointF tipOffset_;
    QSizeF outerInset_{40, 40};
};
