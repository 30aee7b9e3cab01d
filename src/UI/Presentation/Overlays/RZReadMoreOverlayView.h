#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// Fades the end of a text to white and shows a "more" indicator.
class RZReadMoreOverlayView : public UIView
{
public:
    RZReadMoreOverlayView();

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> arrowLabel_;
};
