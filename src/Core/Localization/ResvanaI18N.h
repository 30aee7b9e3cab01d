#pragma once

#include "Core/Localization/TranslationTable.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/LanguageCode.h"

#include <QImage>
#include <QMap>
#include <QStringList>

#include <atomic>
#include <memory>

// The translations for one language. A language change replaces the instance; existing references keep the old
// language. Lookups are thread-safe; change the language on the main thread.
class ResvanaI18N : public Object
{
public:
    // Uses that language or the closest available one; an empty code means the user's language.
    explicit ResvanaI18N(const QString &languageCode = {},
                         const QString &textsFolder = TranslationTable::shippedTexts());

    static std::shared_ptr<ResvanaI18N> instance();
    static LanguageCode currentLanguageCode() { return instance()->languageCode(); }
    static void setCurrentLanguageCode(const LanguageCode &language);
    // Its keys "instance" and "currentLanguageCode" can be observed.
    static std::shared_ptr<const Object> shared();

    // The tag itself when it has no text, or null with `nilify`.
    QString translationForTag(const QString &tag, bool nilify = false) const;
    // Selects the plural form and substitutes the number for the placeholder in braces: "{nights} nights".
    QString pluralizedTranslationForTag(const QString &tag, qint64 number) const;
    // The bundled text, ignoring experiments.
    QString baseTranslationForTag(const QString &tag, bool nilify = false) const;
    // The image's variant for this language, if it has one.
    QImage localizedImageWithName(const QString &fileName) const;

    // The language that the texts are in.
    const LanguageCode &languageCode() const { return languageCode_; }
    // The language itself, followed by its fallbacks.
    const QStringList &prioritizedAcceptableListOfLanguageCodes() const { return acceptableCodes_; }
    bool isUsingSystemLanguage() const { return languageCode_.code() == systemLocale(); }

    // Disables the neutral urgency texts; see ClearUrgency.h.
    bool disableClearUrgency() const { return disableClearUrgency_; }
    void setDisableClearUrgency(bool disable) { disableClearUrgency_ = disable; }

    // Maps the application's language codes to the system's.
    static const QMap<QString, QString> &appToSystemLanguagesMap();
    static bool isLanguageCodeSupported(const QString &code) { return appToSystemLanguagesMap().contains(code); }
    // The application's language for one of the system's ("nb-NO"); null when there is none.
    static QString systemLocaleForLanguageCode(const QString &identifier);
    // The first of the user's preferred languages that the application has.
    static QString systemLocale();

    // For debugging: shows tags instead of texts.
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
