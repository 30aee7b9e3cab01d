/*
 * Turns a roaming protection status into the text shown in the settings.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/RoamingProtectionStatusTitle.h"

#include "Core/Localization/TranslatedStrings.h"

QString roamingProtectionStatusTitle(RoamingProtection::Status status)
{
    const QString on = translatedStringForTag("roaming_protection_preference_on");
    const QString off = translatedStringForTag("roaming_protection_preference_off");
    switch (status) {
    case RoamingProtection::Status::AlwaysOn: return on;
    case RoamingProtection::Status::Off: return off;
    // The brackets hold what is detected now: if detectedModestMode() is true, the result is the
    // automatic text followed by the "on" text in brackets.
    case RoamingProtection::Status::Automatic:
        return QString("%1 (%2)").arg(translatedStringForTag("roaming_protection_preference_auto"),
                                      RoamingProtection::shared()->detectedModestMode() ? on : off);
    }
    return {};
}
