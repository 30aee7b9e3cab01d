#pragma once

#include "Platform/TextInput/UITextInputTraits.h"

#include <QString>

// What a keyboard writes into. It finds the one that has the focus by this interface.
class UITextInput
{
public:
    virtual ~UITextInput() = default;

    virtual const UITextInputTraits &textInputTraits() const = 0;
    // False for texts that are only read.
    virtual bool takesKeyboard() const { return true; }
    virtual QString textBeforeCaret() const = 0;
    virtual bool hasText() const = 0;

    // A line break is the return key.
    virtual void insertText(const QString &text) = 0;
    virtual void deleteBackward() = 0;
};
