#pragma once

#include "Platform/Text/AttributedString.h"

class CreditCard;

// Goes after the text about a stored card: a line that says that the company pays with it. Empty for a private card.
AttributedString companyCardNote(const CreditCard &card);
