#pragma once

#include "Core/Messaging/Service/P2GIntercomNetworkingService.h"
#include "Core/Messaging/Service/P2GXMLNetworkingService.h"
#include "Core/Messaging/Storage/P2GIntercomPersistenceService.h"
#include "Core/Messaging/Storage/P2GPersistenceService.h"

// Threads and the inbox refresh automatically at most this often, in seconds.
inline constexpr int messagingRefreshInterval = 300;

// What the inbox shares with its threads.
struct MessagingServices
{
    explicit MessagingServices(const QString &documents);

    P2GIntercomNetworkingService intercomNetworking;
    P2GXMLNetworkingService xmlNetworking;
    P2GIntercomPersistenceService intercomPersistence;
    P2GPersistenceService persistence;
};
