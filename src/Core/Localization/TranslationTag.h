#pragma once

#include <QString>

// The name of a text in resources/translations. Code writes each out in full, "just_now"_tag, so that a test finds them
// all and tells which has no text. A tag that a server or a table names is looked up in ResvanaI18N::instance().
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

// Spares the suffix where a tag goes straight into a function: translatedStringForTag("just_now").
class TranslationTagArgument : public TranslationTag
{
public:
    consteval TranslationTagArgument(const char *text) : TranslationTag(text) {}
    constexpr TranslationTagArgument(TranslationTag tag) : TranslationTag(tag) {}
};
