/*
 * Lists the location permissions and tells which of them grant access, whether always or only in
 * use.
 */
#pragma once

// The application's location permission.
enum class CLAuthorizationStatus { NotDetermined, Restricted, Denied, AuthorizedAlways, AuthorizedWhenInUse };

constexpr bool isAuthorized(CLAuthorizationStatus status)
{
    return status == CLAuthorizationStatus::AuthorizedAlways || status == CLAuthorizationStatus::AuthorizedWhenInUse;
}
