#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Layout/VisualFormat.h"

// The spacing that a view's constraints go by. They follow a change when they are made anew.
class RZViewContaining
{
public:
    const UIEdgeInsets &margins() const { return margins_; }
    void setMargins(const UIEdgeInsets &margins) { margins_ = margins; }
    // Between the parts of the content, and around them.
    const QSizeF &innerOffsets() const { return innerOffsets_; }
    void setInnerOffsets(const QSizeF &offsets) { innerOffsets_ = offsets; }
    const QSizeF &outerOffsets() const { return outerOffsets_; }
    void setOuterOffsets(const QSizeF &offsets) { outerOffsets_ = offsets; }

    // All of it by name, for visual formats.
    LayoutMetrics metrics() const;

private:
    UIEdgeInsets margins_;
    QSizeF innerOffsets_{0, 0}, outerOffsets_{0, 0};
};
