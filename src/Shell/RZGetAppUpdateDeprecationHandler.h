#pragma once

#include <memory>

class UIAlertController;
struct RZJSONGetAppUpdate;

// Tells the user when the server withdraws this version, and ends the application if it may no longer run.
class RZGetAppUpdateDeprecationHandler
{
public:
    // Does nothing while an earlier message is shown.
    void handleMappedResponse(const RZJSONGetAppUpdate &response);

private:
    std::weak_ptr<UIAlertController> alert_;
};
