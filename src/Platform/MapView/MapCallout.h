#pragma once

#include "Platform/Views/PopoverBubble.h"

class MKAnnotationView;
class UILabel;

// The bubble above a selected annotation: its title and subtitle between its accessories.
class MapCallout : public PopoverBubble
{
public:
    explicit MapCallout(MKAnnotationView &view);

    void showTexts();
    // Stands on the annotation's view, as far within the bounds as that allows.
    void follow(const QRectF &bounds);

private:
    // Gives the size that the content needs.
    QSizeF arrange(double maxWidth);

    MKAnnotationView &annotationView_;
    std::shared_ptr<UIView> content_;
    std::shared_ptr<UILabel> title_, subtitle_;
};
