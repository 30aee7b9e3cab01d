/*
 * Decides when to ask the user for a rating, shows the question and acts on the answer. Sessions
 * are counted in AppRatingDataSource, and every 25th sets a flag there; showRatingPromptIfNeeded
 * uses up that flag when it shows the alert. The answer goes to didRespondToRating, which
 * forceRating also calls directly, without an alert. alertView_ is set while a question is open
 * and prevents a second one.
 */
#include "UI/AppStore/AppRatingController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/AppStore/AppStore.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/TypeName.h"
#include "UI/AppStore/AppRatingDataSource.h"
#include "UI/AppStore/AppstoreAppHelper.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

// The values are the alert's button indexes: the cancel button is 0 and the others follow in list
// order. They must change together with the titles in showRatingPromptIfNeeded.
enum RatingButton { DoNotAskButton, YesButton, NoButton };

static QString sourceOf(AppRatingController::Event event)
{
    return event == AppRatingController::Event::Session ? "rate_app_startup_shown" : "rate_app_user_initiated_shown";
}

static void trackAnswer(const QString &action)
{
    const int variant =
        RZFlatExperimentsController::sharedController().variantForExperimentWithTagname("app_rating_less_aggressive");
    // Variant 2, for example, gives "less_aggressive2|long_term_dismissal_1".
    GoogleAnalyticsHelper::trackEvent(action, "App rating",
                                      QString("less_aggressive%1|long_term_dismissal_1").arg(variant));
}

void AppRatingController::userDidSignificantEvent(Event event)
{
    constexpr int thresholdOpen = 25;
    lastAppRatingEvent_ = event;
    // Only sessions are counted, because the increment isn't reached for other events. Session 24
    // leaves the flag alone, 25 and 50 set it, and it stays set until a prompt is shown or muted.
    if (event == Event::Session && AppRatingDataSource::incrementSessionCount() % thresholdOpen == 0)
        AppRatingDataSource::setShowFlag(true);
}

bool AppRatingController::isAvailable() const
{
    return AppStore::isAvailable();
}

bool AppRatingController::canShowPrompt() const
{
    return isAvailable() && !alertView_ && AppRatingDataSource::shouldShowFlag()
        && AppRatingDataSource::shouldShowBasedOnLongTermDismissal() && !AppRatingDataSource::appDidCrash();
}

void AppRatingController::showRatingPromptIfNeeded()
{
    if (!canShowPrompt())
        return;
    // Read before the alert is shown, since the alert could then be the visible screen itself.
    const auto below = RZUI::shared().visibleScreen();
    alertView_ = alertWithMessage(translatedStringForTag("rating_request_message"),
                                  translatedStringForTag("rating_request_title"), translatedStringForTag("do_not_ask"),
                                  {translatedStringForTag("yes"), translatedStringForTag("no")},
                                  guarded(this, [this](int button) { didRespondToRating(button); }));
    showNotice(alertView_);
    // Cleared on showing, whatever the answer, so the next prompt needs another 25th session.
    AppRatingDataSource::setShowFlag(false);
    GoogleAnalyticsHelper::trackEvent("Rating Shown", "App rating");
    EventLog::skrell("rate_app_shown",
                     QVariantMap{{"source", sourceOf(lastAppRatingEvent_)},
                                 {"displayedOver", below ? typeName(typeid(*below)) : QString()}});
}

void AppRatingController::didRespondToRating(int button)
{
    // Released first, so that an answered alert doesn't block later prompts.
    alertView_.reset();
    const QString source = sourceOf(lastAppRatingEvent_);
    switch (button) {
    case YesButton:
        trackAnswer("Tapped Yes");
        EventLog::skrell(source, QVariantMap{{"long_term_dismissal", 1}});
        AppRatingDataSource::setRatedForCurrentVersion();
        AppstoreAppHelper::launchRateAppURL();
        break;
    // A plain no is only tracked. Unlike the other two answers it stores nothing, so the question
    // can return with the next flag.
    case NoButton:
        trackAnswer("Tapped No");
        EventLog::skrell("rate_app_rejected", QVariantMap{{"source", source}, {"long_term_dismissal", 1}});
        break;
    case DoNotAskButton:
        trackAnswer("Tapped Do Not Show");
        EventLog::skrell("rate_app_dismissed_long_term", QVariantMap{{"source", source}, {"long_term_dismissal", 1}});
        AppRatingDataSource::setDoNotShowLongTermTimestamp();
        break;
    }
}

void AppRatingController::forceRating()
{
    // Recorded first, because didRespondToRating derives the tracked source from the last event.
    userDidSignificantEvent(Event::UserInitiated);
    didRespondToRating(YesButton);
}

void AppRatingController::muteRating()
{
    // Holds only until the session count reaches the next multiple of 25.
    AppRatingDataSource::setShowFlag(false);
}

void AppRatingController::dismissAlertView()
{
    // The member is emptied before the dismissal, and a call without an open alert does nothing.
    if (const auto alert = std::exchange(alertView_, nullptr))
        alert->dismissViewController(false);
}
