#pragma once

#include "Platform/MapView/MKAnnotationView.h"

class UILabel;

// A capsule with a walking icon and a time, in the colour of its circle.
class RZWalkingDistanceTimePointAnnotationView : public MKAnnotationView
{
public:
    RZWalkingDistanceTimePointAnnotationView(const std::shared_ptr<MKAnnotation> &annotation,
                                             const QString &reuseIdentifier);

    void setAnnotation(const std::shared_ptr<MKAnnotation> &annotation) override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    void didMoveToSuperview() override { pinToMapViewSize(); }
    bool isElementByDefault() const override { return true; }

private:
    void showTimePoint();
    void pinToMapViewSize();

    const std::shared_ptr<UILabel> iconLabel_, textLabel_;
};
