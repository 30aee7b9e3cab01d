#pragma once

// The lists shown before the user types. The numeric values are used in analytics.
enum class DestinationScope { AroundMe, Recents, Popular };
