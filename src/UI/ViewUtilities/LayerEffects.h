#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/Shapes/RoundedCorners.h"

class CAGradientLayer;

// The corners are cut for the size that the view has now.
void roundCorners(UIView &view, unsigned corners, const QSizeF &radii);
// Leaves of a small view in the corner of something larger only what lies outside its rounding. Another corner, or no
// radius, shows the whole view again.
void outerRoundCorner(UIView &view, UIRectCorner corner, double radius);

// These two follow the size of the view. Where the gradient runs is decided by the first call, its colours by the last.
std::shared_ptr<CAGradientLayer> setBackgroundGradient(UIView &view, const QList<QColor> &colors,
                                                       double cornerRadius = 0, const QPointF &startPoint = {0.5, 0},
                                                       const QPointF &endPoint = {0.5, 1},
                                                       const QList<double> &locations = {});
std::shared_ptr<CAGradientLayer> setBackgroundGradientH(UIView &view, const QList<QColor> &colors,
                                                        double cornerRadius = 0);
void drawRoundedBounds(UIView &view, double radius, double width, const QColor &color);

// White and rounded, a little above the page.
void showAsCard(UIView &view);
