#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// Lets the end of a text fade into white, with a sign that there is more.
class RZReadMoreOverlayView : public UIView
{
public:
    RZReadMoreOverlayView();

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> arrowLabel_;
};
