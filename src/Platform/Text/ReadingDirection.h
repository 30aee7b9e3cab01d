#pragma once

#include <QStringView>

// Whether a paragraph is read from right to left: by its first character that has a direction, as the Unicode standard
// says.
bool readsRightToLeft(QStringView paragraph, bool otherwise);
