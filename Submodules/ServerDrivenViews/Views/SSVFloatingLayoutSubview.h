#pragma once

#include "Platform/Views/UIView.h"

// A view that SSVFloatingLayoutContainerView arranges.
class SSVFloatingLayoutSubview : public UIView
{
public:
    // With any other value the view isn't arranged.
    enum FloatingMode : int { Main, FloatingRight, FloatingClear };

    const Fields &fields() const override;

    FloatingMode floatingMode = Main;
    qint64 sortOrder = 0;
    // Neighbouring margins overlap. Negative ones count as 0.
    double topMargin = 0, bottomMargin = 0;
};
