#pragma once

// A custom alert's entry animation. The sliding styles exit downwards.
enum class RZCustomAlertTransitionStyle { Fade, FromTop, FromBelow };
