#pragma once

class Error;

// Says what went wrong in words that help, and tells the event log. A request that was cancelled didn't go wrong.
void showError(const Error &error);
void showNoInternetMessage();
