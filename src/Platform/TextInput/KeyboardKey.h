#pragma once

#include <QString>

#include <vector>

enum class KeyAction { Write, Shift, Delete, Letters, Numbers, Symbols, NextLanguage, Space, Return, Dismiss, None };

struct KeyboardKey
{
    KeyAction action = KeyAction::Write;
    // As wide as so many letters; 0 shares with others what is left of the row.
    double width = 0;
    // What it writes.
    QString text = {};

    friend bool operator==(const KeyboardKey &, const KeyboardKey &) = default;
};

using KeyboardRows = std::vector<std::vector<KeyboardKey>>;
