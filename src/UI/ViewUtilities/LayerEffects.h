#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/Shapes/RoundedCorners.h"

class CAGradientLayer;

// The mask is built for the view's current size.
void roundCorners(UIView &view, unsigned corners, const QSizeF &radii);
// Masks a small corner view so that only the area outside the rounding is visible. A zero corner or radius removes the
// mask.
void outerRoundCorner(UIView &view, UIRectCorner corner, double radius);

// These two resize with the view. The first call sets the gradient's direction, the last call its colours.
std::shared_ptr<CAGradientLayer> setBackgroundGradient(UIView &view, const QList<QColor> &colors,
                                                       double cornerRadius = 0, const QPointF &startPoint = {0.5, 0},
                                                       const QPointF &endPoint = {0.5, 1},
                                                       const QList<double> &locations = {});
std::shared_ptr<CAGradientLayer> setBackgroundGradientH(UIView &view, const QList<QColor> &colors,
                                                        double cornerRadius = 0);
void drawRoundedBounds(UIView &view, double radius, double width, const QColor &color);

// White and rounded, with a slight shadow.
void showAsCard(UIView &view);
