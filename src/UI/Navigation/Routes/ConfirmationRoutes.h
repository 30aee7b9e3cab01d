#pragma once

#include <memory>

class RZCompletedResvana;

// The confirmation of a reservation that was made earlier. A tablet always shows it in a sheet.
struct ConfirmationRoute
{
    // On a phone it is pushed when opened from a list, and presented otherwise.
    enum class Origin { List, NotificationCenter, PushNotification };

    std::shared_ptr<RZCompletedResvana> resvana;
    Origin origin = Origin::List;
};
