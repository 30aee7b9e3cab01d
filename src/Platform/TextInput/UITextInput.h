#pragma once

#include "Platform/TextInput/UITextInputTraits.h"

#include <QString>

// The interface through which the keyboard edits the first responder's text.
class UITextInput
{
public:
    virtual ~UITextInput() = default;

    virtual const UITextInputTraits &textInputTraits() const = 0;
    // False for read-only text.
    virtual bool takesKeyboard() const { return true; }
    virtual QString textBeforeCaret() const = 0;
    virtual bool hasText() const = 0;

    // The return key inserts a line break.
    virtual void insertText(const QString &text) = 0;
    virtual void deleteBackward() = 0;
};
