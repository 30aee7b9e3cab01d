#pragma once

#include <QString>

#include <vector>

enum class KeyAction { Write, Shift, Delete, Letters, Numbers, Symbols, NextLanguage, Space, Return, Dismiss, None };

struct KeyboardKey
{
    KeyAction action = KeyAction::Write;
    // In letter key widths. Keys with 0 share the rest of the row.
    double width = 0;
    // The text that the key inserts.
    QString text = {};

    friend bool operator==(const KeyboardKey &, const KeyboardKey &) = default;
};

using KeyboardRows = std::vector<std::vector<KeyboardKey>>;
