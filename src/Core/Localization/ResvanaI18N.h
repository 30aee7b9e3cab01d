#pragma once

#include "Core/Localization/TranslationTable.h"
#include "Core/Support/LanguageCode.h"

#include <QImage>
#include <QMap>
#include <QStringList>

#include <atomic>
#include <memory>

// Posted after the application's language has changed; "language_code" is the new one's.
inline const QString RZLanguageChange = QStringLiteral("RZLanguageChange");

// The application's texts in one language. When the language changes, another takes its place, and whoever still holds
// the old one goes on in the old language. Texts are looked up from any thread; the language changes on the main
// thread.
class ResvanaI18N : public Object
{
public:
    // In that language, or the nearest that there are texts in; without a code, in the user's.
    explicit ResvanaI18N(const QString &languageCode = {},
                         const QString &textsFolder = TranslationTable::shippedTexts());

    static std::shared_ptr<ResvanaI18N> instance();
    static LanguageCode currentLanguageCode() { return instance()->languageCode(); }
    static void setCurrentLanguageCode(const LanguageCode &language);
    // Its keys "instance" and "currentLanguageCode" can be observed.
    static std::shared_ptr<const Object> shared();

    // The tag itself when it has no text, or null with `nilify`.
    QString translationForTag(const QString &tag, bool nilify = false) const;
    // The form for that number, which takes the place of whatever stands in braces: "{nights} nights".
    QString pluralizedTranslationForTag(const QString &tag, qint64 number) const;
    // As shipped, whatever experiments say.
    QString baseTranslationForTag(const QString &tag, bool nilify = false) const;
    // The picture in the variant for this language, where it has one.
    QImage localizedImageWithName(const QString &fileName) const;

    // The language that the texts are in.
    const LanguageCode &languageCode() const { return languageCode_; }
    // First the language itself, then those that stand in for texts it doesn't have.
    const QStringList &prioritizedAcceptableListOfLanguageCodes() const { return acceptableCodes_; }
    bool isUsingSystemLanguage() const { return languageCode_.code() == systemLocale(); }

    // Holds back the texts for countries that want no urgency; see ClearUrgency.h.
    bool disableClearUrgency() const { return disableClearUrgency_; }
    void setDisableClearUrgency(bool disable) { disableClearUrgency_ = disable; }

    // The application's languages, each with the name that the system knows it by.
    static const QMap<QString, QString> &appToSystemLanguagesMap();
    static bool isLanguageCodeSupported(const QString &code) { return appToSystemLanguagesMap().contains(code); }
    // The application's language for one of the system's ("nb-NO"); null when there is none.
    static QString systemLocaleForLanguageCode(const QString &identifier);
    // The first of the user's preferred languages that the application has.
    static QString systemLocale();

    // Shows tags in place of texts, for those who look for them.
    static bool isTranslationDisabled();
    static void setTranslationDisabled(bool disabled);

private:
    class Shared;

    void becomeCurrent() const;
    QString clearUrgencyTranslationForTag(const QString &tag) const;
    QString translationOrOverrideForTag(const QString &tag, bool nilify) const;

    LanguageCode languageCode_{"en"};
    QStringList acceptableCodes_;
    std::vector<std::shared_ptr<const TranslationTable>> tables_;
    std::atomic<bool> disableClearUrgency_ = false;
};
