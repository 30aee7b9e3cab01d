#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"

#include <QColor>

// Look up palette colours and type scale fonts by name. Unknown names return nullopt.
std::optional<QColor> colorNamed(const QString &name);
std::optional<UIFont> fontNamed(const QString &name);

QStringList paletteNames();
QStringList typeScaleNames();
