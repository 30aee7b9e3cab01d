#pragma once

#include <QString>

#include <vector>

// A language's letter keys, row by row.
struct KeyboardLanguage
{
    const char *code;
    const char16_t *rows[3];
    bool hasCapitals = true;
    bool isLatin = true;

    // The first layout is for the application's language. Non-Latin languages also get the Latin one, for addresses.
    static std::vector<const KeyboardLanguage *> forLanguage(const QString &code);
    // Japanese and Chinese are typed in romanised form.
    static const KeyboardLanguage &latin();
};

// A key's long-press alternatives: accented letters and related symbols.
QString alternativesOf(const QString &text);
