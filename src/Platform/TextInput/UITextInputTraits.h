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

// What a text wants of the keyboard that writes it.
struct UITextInputTraits
{
    UIKeyboardType keyboardType = UIKeyboardType::Default;
    UIReturnKeyType returnKeyType = UIReturnKeyType::Default;
    UITextAutocapitalizationType autocapitalizationType = UITextAutocapitalizationType::Sentences;
    UITextAutocorrectionType autocorrectionType = UITextAutocorrectionType::Default;
    bool isSecureTextEntry = false;
    // The return key waits for a text.
    bool enablesReturnKeyAutomatically = false;
};
