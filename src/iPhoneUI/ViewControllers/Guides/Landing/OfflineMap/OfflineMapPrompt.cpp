/*
 * Turns the state of a guide's map download into a text, an icon and an action, and carries that
 * action out. Nothing is cached here: each call reads the state again, so the page has to ask anew
 * whenever changed is called. Cancelling takes effect directly, while downloading and removing
 * first go through a question.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/OfflineMapPrompt.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/Weak.h"
#include "UI/Guides/Opening/DownloadConsent.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

using State = GuideMapDownload::State;

// changed() runs before the alert, so the page has been told of the new state by the time the
// error appears.
OfflineMapPrompt::OfflineMapPrompt(const CityGuide &guide, std::function<void()> changed)
    : download_(guide.city.cityUFI, [changed = std::move(changed)](const Error &failure) {
          changed();
          if (failure)
              showError(failure);
      })
{
}

QString OfflineMapPrompt::text() const
{
    switch (download_.state()) {
    case State::NotStored: return translatedStringForTag("ios_online_guide_start_loading_prompt").trimmed();
    case State::Loading: return translatedStringForTag("ios_online_guide_loading_progress");
    case State::Stored: return translatedStringForTag("ios_online_guide_remove_data_prompt");
    }
    // A new state needs a case here, in icon() and in actionName(), because getting past the
    // switch is undefined behaviour.
    Q_UNREACHABLE();
}

QChar OfflineMapPrompt::icon() const
{
    switch (download_.state()) {
    case State::NotStored: return QChar(0xe906);
    case State::Loading: return QChar(0xe905);
    case State::Stored: return QChar(0xe911);
    }
    Q_UNREACHABLE();
}

QString OfflineMapPrompt::actionName() const
{
    switch (download_.state()) {
    case State::NotStored: return translatedStringForTag("ios_explorer_no_wifi_yes");
    case State::Loading: return translatedStringForTag("cancel");
    case State::Stored: return translatedStringForTag("ios_explorer_warning_delete_yes");
    }
    Q_UNREACHABLE();
}

void OfflineMapPrompt::act()
{
    switch (download_.state()) {
    // The answer may come after the page has gone, so the callback is guarded by this prompt.
    case State::NotStored: return downloadGuideWithConsent(guarded(this, [this] { download_.start(); }));
    case State::Loading: return download_.cancel();
    case State::Stored: return removeOfflineData();
    }
}

void OfflineMapPrompt::removeOfflineData()
{
    showMessage(translatedStringForTag("ios_online_guide_remove_data_alert_message"),
                translatedStringForTag("ios_online_guide_remove_data_alert_title"),
                translatedStringForTag("ios_explorer_warning_delete_no"),
                {translatedStringForTag("ios_explorer_warning_delete_yes")}, guarded(this, [this](int index) {
                    // Index 0 is the button that keeps the map, and 1 is the first of the other
                    // titles, the one that deletes it.
                    if (index == 1)
                        download_.remove();
                }));
}
