#pragma once

#include <QString>

// A range of characters.
struct TextRange
{
    qsizetype start = 0;
    qsizetype length = 0;

    static TextRange between(qsizetype a, qsizetype b) { return {std::min(a, b), std::abs(b - a)}; }

    qsizetype end() const { return start + length; }
    bool isEmpty() const { return length == 0; }
    QString in(const QString &text) const { return text.mid(start, length); }
    // The range clamped to a text of that length.
    TextRange within(qsizetype textLength) const
    {
        return between(std::clamp<qsizetype>(start, 0, textLength), std::clamp<qsizetype>(end(), 0, textLength));
    }

    friend bool operator==(const TextRange &, const TextRange &) = default;
};
