#pragma once

// The lists to choose from before anything is typed, with the numbers that reports know them by.
enum class DestinationScope { AroundMe, Recents, Popular };
