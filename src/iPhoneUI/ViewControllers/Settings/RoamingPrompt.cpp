/*
 * Checks whether the question is due, records that it was asked, and then shows it; only the
 * answer "no" changes a setting.
 */
#include "iPhoneUI/ViewControllers/Settings/RoamingPrompt.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static const QString promptedKey = QStringLiteral("roaming_protection_offered");

void offerRoamingProtection()
{
    const std::shared_ptr<RoamingProtection> &protection = RoamingProtection::shared();
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // A status other than Automatic is already a decision, so the question is left out.
    if (!protection->detectedModestMode() || protection->modestModeStatus() != RoamingProtection::Status::Automatic
        || storage.objectForKey(promptedKey).toBool())
        return;
    // Stored before the alert appears, so a second call while it is open, or a restart without an
    // answer, doesn't ask again.
    storage.storeObject(true, promptedKey);
    const auto answered = [](int button) {
        constexpr int no = 0;
        // Button 0 is "no"; with "yes" the status simply remains Automatic.
        if (button == no)
            RoamingProtection::shared()->setModestModeStatus(RoamingProtection::Status::Off);
    };
    showNotice(alertWithMessage(translatedStringForTag("roaming_prompt_message"),
                                translatedStringForTag("roaming_prompt_title"), translatedStringForTag("no"),
                                {translatedStringForTag("yes")}, answered));
}
