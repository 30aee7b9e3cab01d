#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <memory>

class UIAlertController;

// Alerts for a form that couldn't load its prices. SubmissionFlow handles the failures of the reservation itself.
class RZResvanaProcessErrorHandler
{
public:
    // Returns false, and shows nothing, without an error. The completion runs when the alert is dismissed.
    static bool handleError(const Error &error, std::function<void()> completion = {});
    // Null without an error.
    static std::shared_ptr<UIAlertController> makeAlertControllerForError(const Error &error,
                                                                          std::function<void()> handler);
};
