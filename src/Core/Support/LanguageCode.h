#pragma once

#include "Core/Support/ASCIILetterCodeBase.h"

#include <vector>

// A language as the application and its server name it, in lower case: "en", "en-us", "zh-tw".
class LanguageCode : public ASCIILetterCodeBase
{
public:
    LanguageCode() = default;
    explicit LanguageCode(const QString &code);

    // Without the dialect: "zh" of "zh-tw".
    QString baseLanguage() const;
    bool isEqualIgnoringDialects(const LanguageCode &other) const { return baseLanguage() == other.baseLanguage(); }

    bool isEnglish() const { return code().startsWith("en"); }
    bool isArabic() const { return code() == "ar"; }
    bool isHebrew() const { return code() == "he"; }
    bool isChinese() const { return code().startsWith("zh"); }
    bool isSimplifiedChinese() const { return code() == "zh"; }
    bool isTraditionalChinese() const { return code() == "zh-tw"; }
    bool isKorean() const { return code().startsWith("ko"); }
    bool isJapanese() const { return code() == "ja"; }
    bool isDeutsch() const { return code() == "de"; }
    bool isJapaneseOrChinese() const { return isJapanese() || isChinese(); }
    bool isCJK() const { return isJapaneseOrChinese() || isKorean(); }
    bool isRTLLanguage() const { return isArabic() || isHebrew(); }
    bool isFamilyNameFirst() const;
    bool isNonLatin() const;
    // Thai, Vietnamese, Bulgarian and Ukrainian are both this and non-Latin.
    bool isAlphabetic() const;

    struct Name
    {
        QString code;
        QString name;       // in the language itself
        QString spokenName; // as a language spoken by customer service
    };
    // In the order in which lists show them.
    static const std::vector<Name> &languageNames();
    // Empty for a language without a name.
    QString spokenName() const;
};
