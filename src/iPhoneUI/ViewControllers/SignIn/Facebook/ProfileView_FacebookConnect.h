/*
 * A text and a button that hands its tap to a command set from outside; the static height lets a
 * table size the row before the view exists.
 */
#pragma once

#include "Platform/Text/ParagraphStyle.h"
#include "Platform/Views/UIView.h"

class RUIButton;
class UILabel;

// Offers to link the account to Facebook.
class ProfileView_FacebookConnect : public UIView
{
public:
    ProfileView_FacebookConnect();

    static double heightForTableWidth(double width);

    void setCommandConnect(std::function<void()> command);
    void setTextAlignment(TextAlignment alignment);

private:
    const std::shared_ptr<UILabel> textLabel_;
    const std::shared_ptr<RUIButton> btnConnect_;
};
