#pragma once

#include <QDateTime>
#include <QStringList>

#include <initializer_list>
#include <optional>
#include <utility>

using PhraseValues = std::initializer_list<std::pair<const char *, QString>>;

// A server text in the given language, falling back to English. A variant such as "zh-tw" falls back to its language
// first. Names in braces are replaced by the values.
QString phrase(const QString &tag, const QString &language, PhraseValues values = {});
// The languages that the texts are written in, English first.
const QStringList &phraseLanguages();
// The same text in another language. Nullopt if it isn't a server text.
std::optional<QString> translatedPhrase(const QString &text, const QString &language);
// Separated by spaces, unless the language is written without them.
QString joinedSentences(const QStringList &sentences, const QString &language);
// Localized amounts, dates and names.
QString currencyName(const QString &code, const QString &language);
QString phraseForNumber(double number, int decimals, const QString &language);
QString phraseForPercent(int percentage, const QString &language);
QString phraseForPrice(double amount, const QString &currency, const QString &language);
QString phraseForDay(QDate day, const QString &language);
QString phraseForTime(QTime time, const QString &language);
