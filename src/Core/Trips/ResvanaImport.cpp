/*
 * Adds a reservation and lets only the latest attempt report back. start() numbers the attempt,
 * shows the sheet and asks the store; the answer is dropped if that number is no longer current.
 * Otherwise the sheet is hidden, the outcome tracked and the completion called, in this order.
 */
#include "Core/Trips/ResvanaImport.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudError.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Weak.h"

void ResvanaImport::trackFailure(const QString &number, const Error &error, const QString &area)
{
    EventLog::skrell("error_importing_resvana",
                     QVariantMap{{"error_message", englishDescription(error)}, {"bn", number}, {"area", area}});
    const bool hasReason = error.domain() != ResvanaCloudErrorDomain;
    GoogleAnalyticsHelper::trackEvent("PB - Import resvana error", "Post Resvana Error",
                                      hasReason ? analyticsLabel(error) : "Reason unknown");
}

void ResvanaImport::start(const QString &number, const QString &pin, Completion completion)
{
    // If this is attempt 1, cancelling the sheet raises attempt_ to 2, so the answer to 1 no
    // longer matches.
    const int attempt = ++attempt_;
    loading_ = ApplicationServices::shared().showLoading(translatedStringForTag("import_myresvana"),
                                                         guarded(this, [this] { ++attempt_; }));
    const auto finish = [this, attempt, number, completion = std::move(completion)](const auto &, const Error &error) {
        // Comes before hide(), since a late answer would otherwise close the sheet of a newer
        // attempt.
        if (attempt != attempt_)
            return;
        loading_.hide();
        if (error)
            trackFailure(number, error, "Import Resvana screen");
        else
            GoogleAnalyticsHelper::trackEvent("Import resvana success", "Resvanas List View Controller");
        completion(error);
    };
    AggregateResvanaCloud::instance()->addDeviceResvana(number, pin, guarded(this, finish));
}

bool ResvanaImport::isWrongNumberOrPin(const Error &error)
{
    return error == resvanaCloudError(ResvanaNotFound) || isServerRefusal(error);
}

bool ResvanaImport::isValidNumber(const QString &text)
{
    // Empty text passes the first test, as it has no character to fail it, but not the second.
    // "0012" is valid, "0000" and "12 34" are not.
    return std::ranges::all_of(text, [](QChar character) { return character.isDigit(); })
        && std::ranges::any_of(text, [](QChar digit) { return digit.digitValue() > 0; });
}
