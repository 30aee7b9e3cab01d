#pragma once

#include "Core/Reserving/Fields/ResvanaDetailType.h"

class UITextField;

// Sets the keyboard's layout, capitalisation and correction.
void setUpKeyboardForType(UITextField &field, ResvanaDetailType type);
