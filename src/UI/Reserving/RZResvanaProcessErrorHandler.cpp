/*
 * Turns an error into an alert with a single OK button. The kind of error selects one of two pairs
 * of message and heading: rooms that are no longer available, or a lost connection.
 */
#include "UI/Reserving/RZResvanaProcessErrorHandler.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

bool RZResvanaProcessErrorHandler::handleError(const Error &error, std::function<void()> completion)
{
    // The completion is handed over only with an error. After a false result it never runs, so the
    // caller has to continue by itself.
    if (error)
        show(makeAlertControllerForError(error, std::move(completion)));
    return bool(error);
}

std::shared_ptr<UIAlertController>
RZResvanaProcessErrorHandler::makeAlertControllerForError(const Error &error, std::function<void()> handler)
{
    if (!error)
        return nullptr;
    // Other failures say nothing about the rooms.
    const bool isUnavailable = isServerRefusal(error) || error.domain() == RZPriceBreakdownParserErrorDomain;
    // Message and heading depend on the same flag, so they can't contradict each other.
    return alertWithMessage(
        translatedStringForTag(isUnavailable ? "no_longer_available_message"_tag : "no_internet_message"_tag),
        translatedStringForTag(isUnavailable ? "no_longer_available_heading"_tag : "connection_lost"_tag),
        translatedStringForTag("OK"), {}, [handler = std::move(handler)](int) {
            if (handler)
                handler();
        });
}
