#pragma once

#include "Platform/Controls/UIButton.h"

class UIImageView;
class UIStackView;

// Takes the place of a list of notifications or messages that is empty: an icon, a title and a text, and below them
// optional buttons. In a taller place, the content is centred.
class RZMessageNotificationsNoDataView : public UIView
{
public:
    RZMessageNotificationsNoDataView(const UIImage &icon, const AttributedString &title, const QString &subtitle);

    // Hidden at first. Set their titles and actions before showing them.
    const std::shared_ptr<UIButton> &firstButton() const { return firstButton_; }
    const std::shared_ptr<UIButton> &secondButton() const { return secondButton_; }
    void setButtonsHidden(bool hidden);

    // Adds the way to the notification settings, for users in its experiment.
    void showFooter(std::function<void()> settingsTapHandler);

private:
    void updateMargins();

    const std::shared_ptr<UIButton> firstButton_, secondButton_;
    std::shared_ptr<UIStackView> texts_, buttons_, parts_;
    std::shared_ptr<UIView> footer_;
};

// For a list that couldn't be loaded.
std::shared_ptr<UIView> failedLoadView(const UIImage &icon, std::function<void()> retry);

// Greets the user by name, if it is known, above the text.
AttributedString titleGreetingUser(const QString &text);
