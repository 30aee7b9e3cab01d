#pragma once

#include "Platform/Views/Presentation/PopoverBubble.h"

class MKAnnotationView;
class UILabel;

// The bubble above a selected annotation: its title and subtitle between its accessories.
class MapCallout : public PopoverBubble
{
public:
    explicit MapCallout(MKAnnotationView &view);

    void showTexts();
    // Positions the callout above the annotation view, inside the bounds if possible.
    void follow(const QRectF &bounds);
    void scrollIntoView(const QRectF &rect) override;

private:
    // Lays out the content and returns its size.
    QSizeF arrange(double maxWidth);

    MKAnnotationView &annotationView_;
    std::shared_ptr<UIView> content_;
    std::shared_ptr<UILabel> title_, subtitle_;
};
