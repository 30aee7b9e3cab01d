#pragma once

#include <QString>

// The language that the user chose for a city's guide, where the guide isn't available in the application's.
class RZGuideLanguageSelectionStorage
{
public:
    // Empty without a choice.
    static QString languageCodeForUFI(qint64 ufi);
    static void storeLanguageCode(const QString &code, qint64 ufi);
    static void forgetChoices();
};
