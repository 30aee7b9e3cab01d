#pragma once

#include "Platform/Views/UIView.h"

enum class RZGradientDirection { TopToBottom, BottomToTop };

// One colour that shows here more and there less, such as the shade under a text on a photo.
class RZGradientView : public UIView
{
public:
    explicit RZGradientView(const QRectF &frame = {});

    void setDirection(RZGradientDirection direction);
    void setGradientColor(const QColor &color);
    // How strong the colour is at each place between the first edge (0) and the other one (1).
    void setLocationsAndAlphas(const std::map<double, double> &alphas);

private:
    void show();

    QColor color_{Qt::black};
    std::map<double, double> alphas_{{0, 0}, {1, 1}};
};
