#pragma once

#include "Core/Localization/TranslationTag.h"

// The name of the list of guides, which an experiment varies.
TranslationTag guidesMenuTitle();
