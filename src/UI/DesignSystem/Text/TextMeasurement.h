#pragma once

#include <QSizeF>

class AttributedString;

// In whole points, as much of the text as fits.
QSizeF sizeConstrainedToSize(const AttributedString &text, const QSizeF &size);
