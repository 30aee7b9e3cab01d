#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Layout/VisualFormat.h"

// Spacing values for a view's constraints. Changes apply when the constraints are rebuilt. Not used yet.
class RZViewContaining
{
public:
    const UIEdgeInsets &margins() const { return margins_; }
    void setMargins(const UIEdgeInsets &margins) { margins_ = margins; }
    // Inner offsets separate the subviews; outer offsets surround them.
    const QSizeF &innerOffsets() const { return innerOffsets_; }
    void setInnerOffsets(const QSizeF &offsets) { innerOffsets_ = offsets; }
    const QSizeF &outerOffsets() const { return outerOffsets_; }
    void setOuterOffsets(const QSizeF &offsets) { outerOffsets_ = offsets; }

    // The values by name, for visual format strings.
    LayoutMetrics metrics() const;

private:
    UIEdgeInsets margins_;
    QSizeF innerOffsets_{0, 0}, outerOffsets_{0, 0};
};
