/*
 * Styles an annotation view as a dot purely through its layer.
 */
#include "Platform/MapView/UserLocationView.h"

UserLocationView::UserLocationView(const std::shared_ptr<MKAnnotation> &annotation) : MKAnnotationView(annotation, {})
{
    constexpr double size = 18;
    setBounds({0, 0, size, size});
    setCanShowCallout(true);
    // Half the side as radius turns the square into a circle.
    layer()->setCornerRadius(size / 2);
    layer()->setBackgroundColor({0, 122, 255});
    layer()->setBorderColor(Qt::white);
    layer()->setBorderWidth(3);
    layer()->setShadowOpacity(0.35);
    layer()->setShadowOffset({0, 1});
    layer()->setShadowRadius(3);
}
