#pragma once

#include <QString>

// Japanese is written without spaces, so its lines may end inside a word. Labels are easier to read when their lines
// end after a phrase: a word with its particle or ending.
bool hasJapanesePhrases(QStringView text);
// The last position after `start`, and not after `end`, where a line can end without splitting a phrase, or `end` if
// there is none.
qsizetype phraseEndUpTo(qsizetype end, qsizetype start, QStringView text);

// For text whose lines Qt breaks: joins the characters of each phrase. In one with more than `longest` characters a
// line can end, but not near its start or end.
QString withJoinedPhrases(QStringView text, qsizetype longest);
inline constexpr QChar wordJoiner = u'\u2060';
