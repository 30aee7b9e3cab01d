#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// How many of the user's favourites they have been to. Opens the list.
class FavoritesProgressView : public PressableControl
{
public:
    FavoritesProgressView();
    void refresh();

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<UILabel> title_, details_;
    const std::shared_ptr<UIView> track_, bar_;
    std::shared_ptr<NSLayoutConstraint> progress_;
};

// "You've been to 2 of your 5 favourites"
QString favoritesProgressText();
