/*
 * Shows two ready-made messages with translated texts; the first also takes a callback from the
 * caller.
 */
#include "UI/PropertyPage/PropertyAlerts.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

// The callback is called without a check, so it must not be empty.
void showPropertyUnavailable(std::function<void()> closed)
{
    showMessage(translatedStringForTag("ios_competitor_error_load_message"),
                translatedStringForTag("ios_competitor_error_load_title"), translatedStringForTag("OK"), {},
                [closed = std::move(closed)](int) { closed(); });
}

void showNoRoomsAvailable()
{
    showMessage(translatedStringForTag("no_rooms_available_body"), translatedStringForTag("no_rooms_available_title"));
}
