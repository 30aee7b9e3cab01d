#pragma once

#include <functional>
#include <memory>

class Error;
class UIAlertController;

// What showErrorWithRetry() shows, for a screen that closes the alert when the reason is gone.
std::shared_ptr<UIAlertController> retryAlert(const Error &error, std::function<void()> retry,
                                              std::function<void()> declined = {});
