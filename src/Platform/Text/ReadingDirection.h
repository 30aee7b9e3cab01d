#pragma once

#include <QStringView>

// Whether a paragraph is right-to-left, by its first strong character as in the Unicode bidi algorithm.
bool readsRightToLeft(QStringView paragraph, bool otherwise);
// Whether a label in a right-to-left interface is a sentence of its language that only begins with a Latin name: "WiFi
// זמין בחדרים". Edited text doesn't change its direction while it is typed, so this isn't for text fields.
bool hasRightToLeftLetters(QStringView paragraph);
