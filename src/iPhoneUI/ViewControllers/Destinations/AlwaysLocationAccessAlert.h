#pragma once

#include <functional>

// TODO(confirmation): the confirmation page asks the location manager for this offer.
// Offers location access in the background. The callback doesn't run when the alert is closed without a choice.
void showAlwaysLocationAccessAlert(const std::function<void(bool isAccepted)> &chosen);
