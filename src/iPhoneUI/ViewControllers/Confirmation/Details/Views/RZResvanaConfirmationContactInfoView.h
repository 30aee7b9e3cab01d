#pragma once

#include "Platform/Views/UIStackView.h"

class RZCompletedResvana;

// The buttons that message and call the property, each if it is possible.
class RZResvanaConfirmationContactInfoView : public UIStackView
{
public:
    static bool isShownFor(const RZCompletedResvana &resvana);

    RZResvanaConfirmationContactInfoView(const RZCompletedResvana &resvana, std::function<void()> messagePressed,
                                         std::function<void()> phonePressed);
};
