#pragma once

#include "Core/Support/CountryCode.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Shell/RZGetAppUpdateDeprecationHandler.h"

class Lifecycle;
struct RZJSONGetAppUpdate;

// The start-up request for updates and settings. Each feature reads its part of the response.
class StartUpCall
{
public:
    // Starts to measure the time until the first response.
    explicit StartUpCall(Lifecycle &lifecycle);

    // Unless forced, skips the request once the server has accepted this version.
    void perform(bool forced);
    // For a request that was refused: lets the server say whether the user is still signed in, once for each token.
    void validateToken();
    // The country of the device's IP address; empty until the response arrives.
    const CountryCode &country() const { return country_; }

private:
    void applyResponse(const RZJSONGetAppUpdate &response);

    Lifecycle &lifecycle_;
    RequestHandle call_;
    CountryCode country_;
    QString validatedToken_;
    RZGetAppUpdateDeprecationHandler deprecation_;
    bool proceed_ = false;
};
