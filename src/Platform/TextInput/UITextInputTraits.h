/*
 * Groups the settings by which a text input describes the keyboard it wants; UITextInput hands
 * them out by reference.
 */
#pragma once

enum class UIKeyboardType {
    Default,
    ASCIICapable,
    NumbersAndPunctuation,
    URL,
    NumberPad,
    PhonePad,
    EmailAddress,
    DecimalPad
};
enum class UIReturnKeyType { Default, Go, Join, Next, Route, Search, Send, Done };
enum class UITextAutocapitalizationType { None, Words, Sentences, AllCharacters };
enum class UITextAutocorrectionType { Default, No, Yes };

// A text input's keyboard settings.
struct UITextInputTraits
{
    UIKeyboardType keyboardType = UIKeyboardType::Default;
    UIReturnKeyType returnKeyType = UIReturnKeyType::Default;
    // Sentences applies unless an input says otherwise, so fields for account names or codes have
    // to set None themselves.
    UITextAutocapitalizationType autocapitalizationType = UITextAutocapitalizationType::Sentences;
    UITextAutocorrectionType autocorrectionType = UITextAutocorrectionType::Default;
    bool isSecureTextEntry = false;
    // Disables the return key while the text is empty.
    bool enablesReturnKeyAutomatically = false;
};
