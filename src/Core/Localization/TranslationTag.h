#pragma once

#include <QString>

// The key of a text in resources/translations. Write each as a literal, "just_now"_tag, so that a test can find missing
// texts. Look up tags from servers or tables in ResvanaI18N::instance().
class TranslationTag
{
public:
    QString text() const { return QLatin1StringView(text_); }

private:
    constexpr explicit TranslationTag(const char *text) : text_(text) {}
    friend consteval TranslationTag operator""_tag(const char *text, size_t);
    friend class TranslationTagArgument;

    const char *text_;
};

consteval TranslationTag operator""_tag(const char *text, size_t)
{
    return TranslationTag(text);
}

// Allows omitting the suffix in a direct call: translatedStringForTag("just_now").
class TranslationTagArgument : public TranslationTag
{
public:
    consteval TranslationTagArgument(const char *text) : TranslationTag(text) {}
    constexpr TranslationTagArgument(TranslationTag tag) : TranslationTag(tag) {}
};
