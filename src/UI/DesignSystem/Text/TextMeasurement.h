#pragma once

#include <QSizeF>

class AttributedString;

// The size of the text that fits, in whole points.
QSizeF sizeConstrainedToSize(const AttributedString &text, const QSizeF &size);
