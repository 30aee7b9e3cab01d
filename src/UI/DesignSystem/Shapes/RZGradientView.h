#pragma once

#include "Platform/Views/UIView.h"

enum class RZGradientDirection { TopToBottom, BottomToTop };

// A single colour with varying alpha, such as the scrim under text on a photo.
class RZGradientView : public UIView
{
public:
    explicit RZGradientView(const QRectF &frame = {});

    void setDirection(RZGradientDirection direction);
    void setGradientColor(const QColor &color);
    // Maps positions from the first edge (0) to the opposite edge (1) to alpha values.
    void setLocationsAndAlphas(const std::map<double, double> &alphas);

private:
    void show();

    QColor color_{Qt::black};
    std::map<double, double> alphas_{{0, 0}, {1, 1}};
};
