#pragma once

#include "Platform/Views/UIView.h"

// Arranges the view and all in it anew, as after a change of the reading direction.
void invalidateLayoutRecursively(UIView &view);

// Whether that happens by itself when the application's language is read the other way round.
bool automaticLayoutDirectionChangeEnabled(const UIView &view);
void setAutomaticLayoutDirectionChangeEnabled(UIView &view, bool enabled);
