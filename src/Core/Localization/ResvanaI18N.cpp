/*
 * Finds the text for a tag in the user's language and manages which language that is. An instance
 * loads its tables once, nearest language first and English last, and a lookup tries neutral
 * urgency texts, experiments and copy tests before those tables. Shared holds the current
 * instance, creates it on first use and replaces it as a whole on a language change. The
 * constructor reads the stored choice, so that must be written before the replacement. Static maps
 * translate between the application's language codes and the system's.
 */
#include "Core/Localization/ResvanaI18N.h"

#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/UnusedTranslationTags.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/CopyTesting.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/MainThread.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Text/FontBook.h"

#include <QLocale>

static const QString chosenLanguageKey = QStringLiteral("locale");
static const QString disabledKey = QStringLiteral("TranslationsDisabled");

// Observable holder of the current instance.
class ResvanaI18N::Shared : public Object
{
public:
    static const std::shared_ptr<Shared> &object()
    {
        return singleton([] { return std::make_shared<Shared>(); });
    }

    const Fields &fields() const override
    {
        static const Fields table = Object::fields().with({
            derived("instance", &Shared::instance),
            derived("currentLanguageCode", &Shared::currentLanguageCode),
        });
        return table;
    }

    std::shared_ptr<ResvanaI18N> instance() const
    {
        // The first instance is constructed under this lock, and std::mutex isn't recursive, so
        // the ResvanaI18N constructor must not call instance().
        std::unique_lock guard(mutex_);
        if (instance_)
            return instance_;
        const auto first = instance_ = std::make_shared<ResvanaI18N>();
        // Unlocked before becomeCurrent(), so that code it sets off can ask for the instance
        // without a deadlock.
        guard.unlock();
        first->becomeCurrent();
        return first;
    }
    LanguageCode currentLanguageCode() const { return instance()->languageCode(); }

    void replaceInstance()
    {
        // The tables are loaded before the lock is taken; lookups on other threads wait only for
        // the pointer to be swapped.
        const auto next = std::make_shared<ResvanaI18N>();
        {
            std::lock_guard guard(mutex_);
            instance_ = next;
        }
        next->becomeCurrent();
    }

private:
    mutable std::mutex mutex_;
    mutable std::shared_ptr<ResvanaI18N> instance_;
};

std::shared_ptr<ResvanaI18N> ResvanaI18N::instance()
{
    return Shared::object()->instance();
}

std::shared_ptr<const Object> ResvanaI18N::shared()
{
    return Shared::object();
}

void ResvanaI18N::setCurrentLanguageCode(const LanguageCode &language)
{
    // A null code or the current language has no effect, not even a notification.
    if (!language || language == currentLanguageCode())
        return;
    const std::shared_ptr<Shared> &shared = Shared::object();
    shared->willChange("instance");
    shared->willChange("currentLanguageCode");
    // Must precede replaceInstance(), whose new instance picks its language from this key.
    UserDefaults::standard()->set(chosenLanguageKey, language.code());
    UserDefaults::standard()->synchronize();
    shared->replaceInstance();
    shared->didChange("instance");
    shared->didChange("currentLanguageCode");
    // Runs after the replacement, so services and listeners that ask for the current language get
    // the new one.
    ApplicationServices::shared().languageChange();
    NotificationCenter::post(RZLanguageChange, nullptr, {{"language_code", language.code()}});
}

void ResvanaI18N::becomeCurrent() const
{
    // In the device's language, dates follow the device's region too: "Jänner" in Austria.
    const QLocale device;
    // With German on an Austrian device this gives "de-AT". If the user chose a language other
    // than the device's, its region says nothing about that language, and the language's own
    // locale is used.
    const bool isRegional = isUsingSystemLanguage() && device.territory() != QLocale::AnyTerritory;
    setDateLocale(isRegional ? device.bcp47Name() : localeForLanguageCode(languageCode_));
    // Captures a copy of the code, not `this`, because the instance may be gone by the time the
    // main thread runs this.
    dispatchOnMainThread([code = languageCode_.code()] {
        FontBook::setLanguage(appToSystemLanguagesMap().value(code));
        CopyTesting::instance().setLanguage(code);
    });
}

// Strips unsupported subtags: "zh-hant-tw" becomes "zh".
static QString supported(QString code)
{
    // Ends at a supported code or at one without a hyphen, which becomes "en". An empty code takes
    // that way too.
    while (!ResvanaI18N::isLanguageCodeSupported(code)) {
        if (!code.contains('-'))
            return QStringLiteral("en");
        code.truncate(code.lastIndexOf('-'));
    }
    return code;
}

ResvanaI18N::ResvanaI18N(const QString &languageCode, const QString &textsFolder)
{
    // The order of the calls is the order of lookup. A code that is already loaded is skipped, so
    // a base language equal to the language itself isn't loaded twice.
    const auto add = [&](const QString &code) {
        if (auto table = acceptableCodes_.contains(code) ? nullptr : TranslationTable::load(code, textsFolder)) {
            tables_.push_back(std::move(table));
            acceptableCodes_.append(code);
            return true;
        }
        return false;
    };
    const QString chosen = UserDefaults::standard()->string(chosenLanguageKey);
    // An explicit code wins over the stored choice, and that over the system's language.
    const LanguageCode wanted(!languageCode.isEmpty() ? languageCode : !chosen.isEmpty() ? chosen : systemLocale());
    // If the table can't be loaded, languageCode_ keeps its initial "en" and only English is used.
    // For "pt-br" the order is "pt-br", its base language, then "en".
    if (const LanguageCode nearest(supported(wanted.code())); add(nearest.code())) {
        languageCode_ = nearest;
        if (!nearest.isEnglish())
            add(nearest.baseLanguage());
    }
    add("en");
}

QString ResvanaI18N::translationForTag(const QString &tag, bool nilify) const
{
    if (isTranslationDisabled())
        return tag;
    reportUnusedTranslationTag(tag, languageCode_);
    const QString withoutUrgency = clearUrgencyTranslationForTag(tag);
    // Null means that there is no neutral variant, and the ordinary text is looked up. Hence
    // isNull() and not isEmpty(): an empty variant would be shown as it is.
    return withoutUrgency.isNull() ? translationOrOverrideForTag(tag, nilify) : withoutUrgency;
}

QString ResvanaI18N::clearUrgencyTranslationForTag(const QString &tag) const
{
    if (disableClearUrgency_ || !isClearUrgencyWanted())
        return {};
    // Always nilified, or a missing variant would come back as the prefixed tag and be shown.
    return translationOrOverrideForTag("clear_urgency_" + tag, true);
}

QString ResvanaI18N::translationOrOverrideForTag(const QString &tag, bool nilify) const
{
    ABTestingSDK &experiments = RZFlatExperimentsController::sharedController().etlib();
    // An empty override is ignored here, while an empty but non-null copy from CopyTesting below
    // is used.
    if (const QString text = experiments.translationOverrideForTag(tag, languageCode_.code()); !text.isEmpty())
        return text;
    if (const QString text = CopyTesting::instance().getCopy(tag); !text.isNull())
        return text;
    return baseTranslationForTag(tag, nilify);
}

QString ResvanaI18N::baseTranslationForTag(const QString &tag, bool nilify) const
{
    // The first table with a text wins, so a tag missing in the language falls back to the base
    // language and then to English.
    for (const auto &table : tables_) {
        if (const QString text = table->text(tag); !text.isNull())
            return text;
    }
    return nilify ? QString() : tag;
}

// Placeholders are in braces.
static QString withNumber(const QString &text, qint64 number)
{
    const QString digits = numberText(number);
    QString filled;
    qsizetype end = 0;
    for (;;) {
        const qsizetype open = text.indexOf('{', end);
        // Starting at open + 2 requires at least one character between the braces. In "{nights}
        // nights" with 3, open is 0 and close is 7, so copying resumes at 8 and gives "3 nights".
        // Each placeholder gets the same number, and an unclosed brace is left as it is.
        const qsizetype close = open < 0 ? -1 : text.indexOf('}', open + 2);
        if (close < 0)
            return filled += QStringView(text).mid(end);
        filled += QStringView(text).mid(end, open - end);
        filled += digits;
        end = close + 1;
    }
}

QString ResvanaI18N::pluralizedTranslationForTag(const QString &tag, qint64 number) const
{
    reportUnusedTranslationTag(tag, languageCode_);
    if (isTranslationDisabled())
        return tag;
    // The plural exception comes from the first table that has the tag, so that its form matches
    // the language of the text. An exception wins over experiments and copy tests, which can
    // replace the general form only.
    const auto table = std::ranges::find_if(tables_, [&](const auto &table) { return table->contains(tag); });
    const QString exception = table == tables_.end() ? QString() : (*table)->exception(tag, number);
    return withNumber(exception.isNull() ? translationOrOverrideForTag(tag, false) : exception, number);
}

QImage ResvanaI18N::localizedImageWithName(const QString &fileName) const
{
    const auto bundle = Bundle::main();
    // Folders are named by the system's codes: "zh-tw" looks in "zh-Hant.lproj", then
    // "Base.lproj", then outside both.
    for (const QString &localization : {appToSystemLanguagesMap().value(languageCode_.code()), QString("Base")}) {
        if (const QImage image = bundle->image(localization + ".lproj/" + fileName, 3); !image.isNull())
            return image;
    }
    return bundle->image(fileName, 3);
}

const QMap<QString, QString> &ResvanaI18N::appToSystemLanguagesMap()
{
    static const QMap<QString, QString> map = [] {
        // Only codes that differ between the two sides are listed; the loop maps the others to
        // themselves without overwriting these. The keys also define which languages are
        // supported.
        QMap<QString, QString> map{
            {"en", "en-GB"}, {"en-us", "en"}, {"no", "nb"},      {"pt", "pt-PT"},
            {"pt-br", "pt"}, {"tl", "fil"},   {"zh", "zh-Hans"}, {"zh-tw", "zh-Hant"},
        };
        for (const LanguageCode::Name &language : LanguageCode::languageNames()) {
            if (!map.contains(language.code))
                map.insert(language.code, language.code);
        }
        return map;
    }();
    return map;
}

QString ResvanaI18N::systemLocaleForLanguageCode(const QString &identifier)
{
    static const QMap<QString, QString> codes = [] {
        // The inverse map has "zh-Hans" and "zh-Hant" but no plain "zh", which "zh-CN" is reduced
        // to, so it is added here.
        QMap<QString, QString> codes{{"zh", "zh"}};
        for (const auto &[code, language] : appToSystemLanguagesMap().asKeyValueRange())
            codes.insert(language, code);
        return codes;
    }();
    // A desktop names the region instead: "zh-HK".
    if (QLocale(identifier).script() == QLocale::TraditionalHanScript)
        return codes["zh-Hant"];
    // The full identifier is tried before its last subtag is dropped: "en-GB" gives "en", whereas
    // "en-AU" is reduced to "en" and gives "en-us". "nb-NO" becomes "nb" and gives "no".
    const QString known = codes.value(identifier);
    return known.isEmpty() ? codes.value(identifier.left(identifier.lastIndexOf('-'))) : known;
}

QString ResvanaI18N::systemLocale()
{
    QStringList preferred = UserDefaults::standard()->object("AppleLanguages").toStringList();
    if (preferred.isEmpty())
        preferred = QLocale::system().uiLanguages();
    for (const QString &identifier : preferred) {
        if (const QString code = systemLocaleForLanguageCode(identifier); !code.isEmpty())
            return code;
    }
    // With no match, the first preference is returned unconverted, or null if there is none; the
    // constructor reduces it to a supported code.
    return preferred.value(0);
}

static std::atomic<bool> &translationsDisabled()
{
    // Read from the defaults once, then kept in an atomic, because lookups on any thread check it.
    return singleton([] { return std::atomic(UserDefaults::standard()->boolean(disabledKey)); });
}

bool ResvanaI18N::isTranslationDisabled()
{
    return translationsDisabled();
}

void ResvanaI18N::setTranslationDisabled(bool disabled)
{
    // The atomic takes effect at once; the stored value is for the next launch.
    translationsDisabled() = disabled;
    UserDefaults::standard()->set(disabledKey, disabled);
}
