#pragma once

// How a custom alert comes. The ones that slide in leave downwards.
enum class RZCustomAlertTransitionStyle { Fade, FromTop, FromBelow };
