#include "Core/Localization/RZSettings.h"

#include "Core/Localization/ResvanaI18N.h"

std::shared_ptr<const RZSettings> RZSettings::shared()
{
    static auto *settings = new std::shared_ptr<const RZSettings>(new RZSettings);
    return *settings;
}

RZSettings::RZSettings()
    : languageChanges_(ResvanaI18N::shared()->observe(
          "instance", [this] { didChange("isRTL"); }, [this] { willChange("isRTL"); }))
{}

const Fields &RZSettings::fields() const
{
    static const Fields table(Object::fields(), {
        derived("isRTL", &RZSettings::isRTL),
    });
    return table;
}

bool RZSettings::isRTL() const
{
    return ResvanaI18N::currentLanguageCode().isRTLLanguage();
}
