/*
 * Sorts names with ICU's alphabetic index for the application's language. The names are grouped
 * into the index's buckets, and the flat list is those groups strung together, so both results
 * share one order.
 */
#include "Core/Localization/AlphabeticOrder.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"

#include <unicode/alphaindex.h>

QStringList sortedAlphabetically(const QStringList &names)
{
    QStringList sorted;
    for (const AlphabeticSection &section : alphabeticSections(names))
        sorted += section.names;
    return sorted;
}

std::vector<AlphabeticSection> alphabeticSections(const QStringList &names)
{
    UErrorCode status = U_ZERO_ERROR;
    icu::AlphabeticIndex index(icu::Locale(qPrintable(currentLanguageLocale())), status);
    // Without an index the names stay in their given order, in one untitled section.
    if (U_FAILURE(status))
        return {{{}, names}};
    for (const QString &name : names)
        index.addRecord({name.utf16(), int(name.size())}, nullptr, status);

    std::vector<AlphabeticSection> sections;
    while (index.nextBucket(status)) {
        AlphabeticSection section{fromUnicodeString(index.getBucketLabel()), {}};
        while (index.nextRecord(status))
            section.names += fromUnicodeString(index.getRecordName());
        // The index also walks through letters that received no names.
        if (!section.names.isEmpty())
            sections.push_back(std::move(section));
    }
    return sections;
}
