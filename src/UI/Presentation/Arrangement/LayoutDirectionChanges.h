#pragma once

#include "Platform/Views/UIView.h"

// Invalidates the layout of the view and its descendants, e.g. after a layout direction change.
void invalidateLayoutRecursively(UIView &view);

// Whether the layout is invalidated automatically when the application's layout direction changes.
bool automaticLayoutDirectionChangeEnabled(const UIView &view);
void setAutomaticLayoutDirectionChangeEnabled(UIView &view, bool enabled);
