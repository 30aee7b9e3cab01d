#pragma once

struct RZJSONGetAppUpdate;

// Signs the user out, or shows a message, when the start-up response says so.
class RZGetAppUpdateAuthTokenHandler
{
public:
    // Only for a response to the current auth token.
    static void handleMappedResponse(const RZJSONGetAppUpdate &response);
};
