#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"

#include <QColor>

// The colours of the palette and the fonts of the type scale, for texts that name them. Nothing for other names.
std::optional<QColor> colorNamed(const QString &name);
std::optional<UIFont> fontNamed(const QString &name);
