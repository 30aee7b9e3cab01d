#pragma once

#include "Platform/Views/UIStackView.h"

class UILabel;

// The icon and text of an empty list of reservations.
class ResvanasListNoDataTextView : public UIView
{
public:
    ResvanasListNoDataTextView();

    void update(bool isSignedIn);

private:
    const std::shared_ptr<UILabel> textLabel_;
};
