#pragma once

class ResvanaFailure;

// The screen's events. Those of the request itself are in SubmissionTracking.

void trackInstantAttempt();
void trackInstantFailure(const ResvanaFailure &failure);
void trackInstantSuccess();
