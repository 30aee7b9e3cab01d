#pragma once

// The "reduce motion" accessibility setting, which turns animations off.
bool reducesMotion();
void setReducesMotion(bool reduces);
