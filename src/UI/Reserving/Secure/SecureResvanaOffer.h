#pragma once

#include "Platform/Foundation/Subscription.h"

// Offers to protect reservations after each sign-in, for as long as the subscription lives.
Subscription offerSecureResvanasAfterLogin();
