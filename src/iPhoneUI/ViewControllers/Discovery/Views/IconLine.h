#pragma once

#include <QColor>
#include <QString>

#include <memory>

class UIView;

// A glyph of the application's icon font before a text.
std::shared_ptr<UIView> iconLine(const QString &icon, const QString &text, const QColor &color);
