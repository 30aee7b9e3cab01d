#pragma once

#include <QString>

#include <vector>

// The letters of a keyboard, row by row, as their readers know them.
struct KeyboardLanguage
{
    const char *code;
    const char16_t *rows[3];
    bool hasCapitals = true;
    bool isLatin = true;

    // The first one is that of the application. Who doesn't write in Latin letters gets those too, for addresses.
    static std::vector<const KeyboardLanguage *> forLanguage(const QString &code);
    // Japanese and Chinese are written by their Latin form.
    static const KeyboardLanguage &latin();
};

// What else a key writes when it is held: its letter with accents, and related signs.
QString alternativesOf(const QString &text);
