#pragma once

#include <QStringList>

// "Check-in:", with the colon of the current language.
QString withColon(const QString &label);
// "Check-in: 12 Feb"
QString labelled(const QString &label, const QString &value);
// Two sentences, or a text and its remark in brackets. Full-width punctuation contains its own space.
QString joinedTexts(const QString &first, const QString &second);
// "(Metro station)", with the brackets of the current language.
QString inBrackets(const QString &text);
// The opening and the closing one of the current language.
QStringList quotationMarks();
// A user's own text in quotation marks. Those of Hebrew and Arabic would point away from a text in another language,
// and the reverse.
QString quoted(const QString &text);
// For a word that becomes a title, such as "décembre".
QString startingWithCapital(const QString &text);
