#pragma once

#include "Platform/TextInput/Editing/TextRange.h"

class UITextField;

// Call it from a card number's delegate in place of allowing a change. It makes the change and regroups the digits,
// unless the number would get too long.
void changeMaskedCardNumber(UITextField &field, const TextRange &range, const QString &replacement);
