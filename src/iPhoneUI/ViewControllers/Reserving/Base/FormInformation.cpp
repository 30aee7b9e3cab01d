/*
 * Presents the explanations behind the reservation form's fields: short alerts for the contact
 * fields and the secure zone, and a pushed page for the room conditions.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/FormInformation.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Payment/Controls/RZSecureZoneHeaderView.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/PropertyPage/Description/HotelInfoViewController.h"

void showExplanationForType(ResvanaDetailType type)
{
    // Takes the title first, whereas showMessage expects the message first, hence the swap.
    const auto explain = [](TranslationTag title, TranslationTag message) {
        showMessage(translatedStringForTag(message), translatedStringForTag(title));
    };
    switch (type) {
    case ResvanaDetailType::SecureZone: return showSecureZoneMessage();
    case ResvanaDetailType::Phone: return explain("info_phone_title"_tag, "info_phone_message"_tag);
    case ResvanaDetailType::Email: return explain("ios_why_email_question"_tag, "ios_why_email_answer"_tag);
    // Other types have nothing to explain, so the call does nothing for them.
    default: return;
    }
}

void showRoomConditions(UIViewController &form, const ResvanaDetail &detail)
{
    const auto page = std::make_shared<HotelInfoViewController>();
    page->setText(detail.text());
    page->setTitle(detail.title());
    page->setSupportsLandscape(true);
    // Recorded before the push, so the note is already in place if the push goes wrong.
    RZCrashlyticsWrapper::setSelector("showRoomConditions", form);
    // A refused push ends here, so the screen view and the experiment stage are counted only when
    // the page is shown.
    if (!safePushViewController(form, page, true))
        return;
    GoogleAnalyticsHelper::trackScreen("Hotel Information View (Resvana process)");
    trackStage(2, "room_custom_policy_support");
}
