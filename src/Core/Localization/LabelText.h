#pragma once

#include <QString>

// "Check-in:", with the colon of the current language.
QString withColon(const QString &label);
// "Check-in: 12 Feb"
QString labelled(const QString &label, const QString &value);
// For a word that becomes a title, such as "décembre".
QString startingWithCapital(const QString &text);
