#pragma once

#include "Platform/TextInput/KeyboardKey.h"
#include "Platform/TextInput/UITextInputTraits.h"

#include <QRectF>

struct KeyboardLanguage;

enum class KeyboardPlane { Letters, Numbers, Symbols };

// Which keys there are, and where each of them stands.
class KeyboardArrangement
{
public:
    struct Place
    {
        KeyboardKey key;
        QRectF cell; // where a finger hits it
        QRectF face; // what is seen of it
    };

    KeyboardArrangement(const UITextInputTraits &traits, KeyboardPlane plane, const KeyboardLanguage &language,
                        bool hasSeveralLanguages);

    // Twelve large keys without gaps.
    bool isPad() const { return isPad_; }
    std::vector<Place> placesIn(const QSizeF &size) const;

private:
    KeyboardRows rows_;
    bool isPad_ = false;
};
