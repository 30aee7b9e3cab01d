#pragma once

#include "Platform/Views/UIStackView.h"

// A titled text about collecting the key. Text in <b> is bold.
class RZResvanaConfirmationArrivalInfoView : public UIStackView
{
public:
    RZResvanaConfirmationArrivalInfoView(const QString &title, const QString &text);
};
