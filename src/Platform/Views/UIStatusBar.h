#pragma once

enum class UIStatusBarStyle { Default, LightContent }; // dark on light, light on dark
enum class UIStatusBarAnimation { None, Fade, Slide };
