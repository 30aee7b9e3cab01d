#pragma once

// How long the screen of a phone is; tablets are none of these.
bool iPhone5ScreenOrLarger();
bool iPhone6ScreenOrLarger();
bool iPhone6PlusScreenOrLarger();

// Only phones turn their screens round for languages that are read from the right.
bool respectLayoutDirection();
