#pragma once

#include "Platform/Storage/UserDefaults.h"

// Whether the installation came from an advertising campaign. A desktop has no advertising client to ask, so only a
// stored status is read.
class IAdCampaignTracker
{
public:
    // The values are persisted.
    enum class Status { Unknown, Attributed, NotAttributed };

    static Status currentStatus() { return Status(UserDefaults::standard()->integer("iad_installation_attribution")); }
};
