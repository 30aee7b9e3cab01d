#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"
#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <optional>

// Parses the challenge of a 401 response. Returns std::nullopt if no offered scheme is supported.
std::optional<AuthenticationChallenge> passwordChallenge(const URLResponse &response);

// The "Authorization" header value for that challenge.
QString authorization(const URLRequest &request, const URLResponse &response, const ChallengeAnswer &answer);
