#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"
#include "Platform/URLLoading/URLRequest.h"
#include "Platform/URLLoading/URLResponse.h"

#include <optional>

// The password that an answer with status 401 asks for; none when it asks in a way nobody here speaks.
std::optional<AuthenticationChallenge> passwordChallenge(const URLResponse &response);

// The value of the "Authorization" header that answers it.
QString authorization(const URLRequest &request, const URLResponse &response, const ChallengeAnswer &answer);
