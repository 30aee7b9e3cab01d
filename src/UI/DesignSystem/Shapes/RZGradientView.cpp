/*
 * Turns one colour and a map of positions to alphas into the stops of the gradient layer behind
 * the view. A new colour or map rebuilds both lists, while the direction only swaps the layer's
 * end points.
 */
#include "UI/DesignSystem/Shapes/RZGradientView.h"

#include "Platform/Layers/CAGradientLayer.h"

RZGradientView::RZGradientView(const QRectF &frame) : UIView(frame, std::make_shared<CAGradientLayer>())
{
    show();
}

void RZGradientView::setDirection(RZGradientDirection direction)
{
    const double start = direction == RZGradientDirection::TopToBottom ? 0 : 1;
    auto &gradient = static_cast<CAGradientLayer &>(*layer());
    gradient.setStartPoint({0.5, start});
    gradient.setEndPoint({0.5, 1 - start});
}

void RZGradientView::setGradientColor(const QColor &color)
{
    color_ = color;
    show();
}

void RZGradientView::setLocationsAndAlphas(const std::map<double, double> &alphas)
{
    alphas_ = alphas;
    show();
}

void RZGradientView::show()
{
    QVariantList colors, locations;
    // The map iterates in ascending order of position, so the locations come out sorted and each
    // shares its index with its colour.
    for (const auto &[location, alpha] : alphas_) {
        QColor color = color_;
        color.setAlphaF(float(alpha));
        colors.append(color);
        locations.append(location);
    }
    auto &gradient = static_cast<CAGradientLayer &>(*layer());
    gradient.setLocations(locations);
    gradient.setColors(colors);
}
