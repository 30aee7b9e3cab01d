/*
 * Reports the attempt, failure and success of an instant reservation: the attempt as an experiment
 * goal, the other two as logged events.
 */
#include "Core/Reserving/Instant/InstantTracking.h"

#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static int reportedCode(const ResvanaFailure &failure)
{
    constexpr int offline = 0, badResponse = 1, wrongCVC = 2;
    if (failure.kind() == ResvanaFailure::Kind::Offline)
        return offline;
    if (failure.kind() == ResvanaFailure::Kind::BadResponse)
        return badResponse;
    // The kind is checked first, so an offline failure reports 0 even if it mentions the CVC.
    // Other failures pass on the error's own code.
    return failure.mentionsCVC() ? wrongCVC : failure.error().code();
}

void trackInstantAttempt()
{
    trackCustomGoal(1, bookInstantlyExperiment);
}

void trackInstantFailure(const ResvanaFailure &failure)
{
    // The reports rely on the misspelled key.
    EventLog::skrell("instantresvanaFailed", SkrellType::Event,
                     {{"erroroCode", reportedCode(failure)}, {"errorMessage", failure.title()}});
}

void trackInstantSuccess()
{
    EventLog::skrell("instantresvanaSucceeded", SkrellType::Event);
}
