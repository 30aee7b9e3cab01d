#pragma once

#include "Core/Localization/TranslationTag.h"

class Error;

// A user-facing description of an error.
struct ErrorText
{
    TranslationTag title; // also the logged event's name
    TranslationTag message;
};
ErrorText textFor(const Error &error);

// Shows the error in an alert and logs it. Ignores cancelled requests, and the end of the user's session, about which
// there is an alert already; `closed` is then called at once.
void showError(const Error &error, std::function<void()> closed = {});
// Offers to try again. `declined` is called for the other button, and without an alert if the session has ended.
void showErrorWithRetry(const Error &error, std::function<void()> retry, std::function<void()> declined = {});
void showNoInternetMessage();
