#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"

class UILabel;

// A one-line note with a symbol, under the controls that write to the property.
class P2GMessageInputBannerView : public UIView
{
public:
    P2GMessageInputBannerView();

    void setAttributedBannerText(const AttributedString &text);
    void setAttributedIconChar(const AttributedString &icon);

private:
    const std::shared_ptr<UILabel> iconLabel_, label_;
};
