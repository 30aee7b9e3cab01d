/*
 * Stores the text of a tablet form's row, cleaned, and remembers it only when it has really
 * changed.
 */
#include "Core/Reserving/Fields/ResvanaDetailIPad.h"

ResvanaDetailIPad::ResvanaDetailIPad(Definition definition, std::shared_ptr<Resvana> stay)
    : ResvanaDetailBase(std::move(definition), std::move(stay))
{
    // Not possible in the base constructor, where the setText() that setDefaults() calls is still
    // pure virtual.
    if (useUserDefaults())
        setDefaults();
}

void ResvanaDetailIPad::setText(const QString &text)
{
    const QString cleaned = cleanedText(text);
    if (cleaned == text_)
        return;
    text_ = cleaned;
    rememberValue();
}
