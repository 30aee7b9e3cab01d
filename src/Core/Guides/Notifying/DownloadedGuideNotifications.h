#pragma once

#include "Platform/Foundation/Subscription.h"

// Adds an entry to the account's notifications for each guide that was downloaded.
Subscription observeDownloadedGuides();
