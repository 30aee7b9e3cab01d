#pragma once

// What the user lets this application know of where the device is.
enum class CLAuthorizationStatus { NotDetermined, Restricted, Denied, AuthorizedAlways, AuthorizedWhenInUse };

constexpr bool isAuthorized(CLAuthorizationStatus status)
{
    return status == CLAuthorizationStatus::AuthorizedAlways || status == CLAuthorizationStatus::AuthorizedWhenInUse;
}
