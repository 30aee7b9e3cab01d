#pragma once

#include "Core/Localization/TranslationTag.h"

class Error;

// What went wrong, in words that help.
struct ErrorText
{
    TranslationTag title; // names the event, too
    TranslationTag message;
};
ErrorText textFor(const Error &error);

// Says so in an alert, and tells the event log. A request that was cancelled didn't go wrong.
void showError(const Error &error);
void showNoInternetMessage();
