#pragma once

#include "Core/Messaging/Entities/P2GEntity.h"

#include <memory>
#include <vector>

// A message that the guest wrote on this device and that the server hasn't accepted yet.
struct P2GLocalMessage : P2GMessage, P2GLocalEntity
{
    explicit P2GLocalMessage(const QString &text);
};

using P2GLocalMessages = std::vector<std::shared_ptr<P2GLocalMessage>>;
