#pragma once

#include "Platform/Views/UIView.h"

// The bar at the foot of a screen with what leads on from there. Buttons get its look.
class RZToolBar : public UIView
{
public:
    static constexpr double spacing = 6;

    explicit RZToolBar(const QRectF &frame = {});

    // As high as the bar allows. The caller places it sideways.
    void addView(const std::shared_ptr<UIView> &view);
    // Side by side: "|-spacing-[reset]->=8-[apply(==reset)]-spacing-|"
    void addViews(const std::map<QString, std::shared_ptr<UIView>> &views, const QString &withHorizontalVFL);
};
