#pragma once

#include <QDate>
#include <QString>

#include <initializer_list>
#include <utility>

using PhraseValues = std::initializer_list<std::pair<const char *, QString>>;

// A text of the servers in the traveller's language, English where they don't speak it. Names in braces stand for
// the values.
QString phrase(const QString &tag, const QString &language, PhraseValues values = {});
// Amounts and days as the language writes them.
QString phraseForPrice(double amount, const QString &currency, const QString &language);
QString phraseForDay(QDate day, const QString &language);
