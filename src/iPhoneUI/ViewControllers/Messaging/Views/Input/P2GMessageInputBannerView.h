#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"

// A one-line note with a symbol, under the controls that write to the property.
class P2GMessageInputBannerView : public UIView
{
public:
    P2GMessageInputBannerView(const AttributedString &icon, TranslationTag text);
};
