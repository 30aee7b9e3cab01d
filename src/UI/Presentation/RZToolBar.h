#pragma once

#include "Platform/Views/UIView.h"

// A bottom bar for a screen's main actions. It applies its style to added buttons. Shown only in the catalogue.
class RZToolBar : public UIView
{
public:
    static constexpr double spacing = 6;

    explicit RZToolBar(const QRectF &frame = {});

    // Fills the bar's height. The caller adds the horizontal constraints.
    void addView(const std::shared_ptr<UIView> &view);
    // Side by side: "|-spacing-[reset]->=8-[apply(==reset)]-spacing-|"
    void addViews(const std::map<QString, std::shared_ptr<UIView>> &views, const QString &withHorizontalVFL);
};
