#pragma once

#include "Platform/TextInput/Keyboard/KeyboardKey.h"
#include "Platform/TextInput/UITextInputTraits.h"

#include <QRectF>

struct KeyboardLanguage;

enum class KeyboardPlane { Letters, Numbers, Symbols };

// The keys of a keyboard and their frames.
class KeyboardArrangement
{
public:
    struct Place
    {
        KeyboardKey key;
        QRectF cell; // the hit area
        QRectF face; // the visible area
    };

    KeyboardArrangement(const UITextInputTraits &traits, KeyboardPlane plane, const KeyboardLanguage &language,
                        bool hasSeveralLanguages);

    // A keypad of twelve large keys without gaps.
    bool isPad() const { return isPad_; }
    std::vector<Place> placesIn(const QSizeF &size) const;

private:
    KeyboardRows rows_;
    bool isPad_ = false;
};
