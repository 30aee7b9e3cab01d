#pragma once

#include <QStringView>

// Whether a paragraph is right-to-left, by its first strong character as in the Unicode bidi algorithm.
bool readsRightToLeft(QStringView paragraph, bool otherwise);
