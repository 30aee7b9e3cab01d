#pragma once

#include "Platform/MapView/MKAnnotationView.h"

// A pin whose tip is at the annotation's coordinate.
class MKPinAnnotationView : public MKAnnotationView
{
public:
    MKPinAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier);

    // Whether the pin drops onto the map when it is added.
    void setAnimatesDrop(bool animates) { animatesDrop_ = animates; }

protected:
    void didMoveToSuperview() override;

private:
    bool animatesDrop_ = false;
};
